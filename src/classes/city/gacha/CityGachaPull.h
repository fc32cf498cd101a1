// The result of a pull: a movie while the prizes' pictures load, then the prizes. A tap ends either.
#pragma once

#include "classes/city/gacha/GachaMovie.h"
#include "qn/util/LoadChain.h"
#include "social/Screen.h"

class CityGachaPull : public Screen {
public:
    void init(GachaKind::Look look, const Value& prizes, Handler<> onReveal, Handler<> onClose);

private:
    PictureToLoad addSingle(const Value& prize);
    PictureToLoad addOneOfMany(const Value& prize, int place);
    void onSingleLoaded(LoaderUtil* picture);
    void onAllLoaded();
    void endMovie();
    void revealWhenDue();
    void dealTiles();
    void onTap();

    Part<GachaMovie> _gachaMovie{this, "gachaMovie"};
    Part<> _display{this, "display"};
    Part<> _guruguruBox{this, "display.guruguruBox"};
    Part<> _loaderBox{this, "display.loaderBox"};
    Part<TextField> _txt{this, "display.loaderBox.txt"};
    Part<> _getBox{this, "display.getBox"};

    std::vector<Ref<Clip>> _tiles; // one for each prize, if there are several
    Handler<> _onReveal;
    Handler<> _onClose;
    bool _movieOver = false;
    bool _complete = false; // all pictures are loaded
};
