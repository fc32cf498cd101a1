// The land of the practice board, larger than the stage: the squares between two backgrounds, and the tokens that walk
// over them. The view follows the user's token, unless the finger has dragged it away.
#pragma once

#include "classes/practice/sugoroku/BoardLayout.h"
#include "classes/practice/sugoroku/BoardToken.h"
#include "classes/practice/sugoroku/ModuleLoaderUtil.h"
#include "qn/util/LoadChain.h"
#include "social/Screen.h"

class BoardField : public Screen {
public:
    static constexpr QSizeF size{2000, 1200};

    // Calls `onLoaded` when the pictures of the squares and both backgrounds are loaded, or after a timeout: later
    // pictures appear on the board as they arrive.
    void init(const Value& reply, const BoardSquares& squares, Handler<> onLoaded);

    void replaceSquares(const BoardSquares& squares); // on the same path
    const BoardSquares& squares() const { return _posAry; }
    const BoardSquare& squareReached() const { return _posAry[size_t(_token->place())]; }
    BoardToken& token() const { return *_token; }

    // `onPassStart` runs whenever the user's token goes over the start without stopping.
    void move(int steps, Handler<> onPassStart, Handler<> onStop);
    void onSpeedUp(); // for the rest of a move

    void chase() { _chase = true; }
    void onStartDrag();

    void stopBackGround() { pauseModules(true); }
    void playBackGround() { pauseModules(false); }
    void onFalseBackGround() { showLand(false); }
    void onTrueBackGround() { showLand(true); }

private:
    Ref<BoardToken> addToken(const Value& player, int place);
    PictureToLoad addSquare(const BoardSquare& square);
    void onCompleteSquare(LoaderUtil* picture);
    void loadBackGrounds(); // once
    void loadBackGround(int layer, const Handler<>& next);
    void endWait() { std::exchange(_onLoaded, {})(); }
    void fitToDisplay(Picture* picture);
    void pauseModules(bool paused);
    void showLand(bool visible);

    void onEnterframe();
    void hopOn(BoardToken& token);
    void onStepAhead();
    void onCompleteStepAhead();
    void onStepAhead2() { hopOn(*_friendToken); }
    void onCompleteStepAhead2();
    QPointF viewOfToken() const;
    void onStopDrag();

    Part<> _boxBack{this, "boxBack"};
    Part<> _gridBox{this, "gridBox"};
    Part<> _boxFront{this, "boxFront"};

    BoardSquares _posAry;
    Value _back; // the paths of the backgrounds
    Handler<> _onLoaded;
    Ref<LoadChain> _loadingSquares;
    QHash<qint64, QImage> _fitted; // scaled pictures, by the key of the original
    std::vector<Ref<ModuleLoaderUtil>> _modules;

    Ref<BoardToken> _token;
    Ref<BoardToken> _friendToken; // none without a friend
    int _moveRest = 0;
    int _friendRest = 0;
    double _sp = 0; // units a frame
    Handler<> _onPassStart;
    Handler<> _onStop;
    bool _chase = true;
};
