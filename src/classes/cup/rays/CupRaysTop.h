// A cup's first screen: the matches that can be entered, and the reigning champion, who is hidden until asked for.
#pragma once

#include "button/ButtonMotion.h"
#include "classes/common/team/TeamSheet.h"
#include "runtime/TextField.h"

class CupRaysTop : public Clip {
public:
    void init(Handler<> moveRaysContent, Handler<qint64> moveRaysEntry, Handler<> moveRaysRanking);
    void show(const Value& reply);
    void hideChampion() { showChampion(false); }

private:
    void showSchedule(const Value& schedules);
    void showChampion(bool shown);

    Part<TeamSheet> _sheet{this, "sheet"};
    Part<TextField> _winTxt{this, "sheet.winContinue.winTxt"};
    Part<> _curtain{this, "curtain"};
    Part<> _schedule{this, "schedule"};
    Part<> _endMc{this, "endMc"};
    Part<ButtonMotion> _showChampionBtn{this, "curtain.showChampionBtn"};
    Part<ButtonMotion> _vsMovieBtn{this, "vsMovieBtn"};
    Part<ButtonMotion> _rankingBtn{this, "rankingBtn"};

    Handler<qint64> _moveRaysEntry;
};
