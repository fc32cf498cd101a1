// The top page of the all-star scene: both elevens, their cheer meters, the match's phase, and buttons to all the rest.
#pragma once

#include "base/MatchProgress.h"
#include "classes/allstar/AllstarSide.h"
#include "classes/allstar/AllstarYellMeter.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/team/TeamSheet.h"

class AllstarTop : public Screen {
public:
    using MoveTeamPage = Handler<const AllstarSide&, MatchProgress>;

    // `onReturn` also runs when the first read fails.
    void init(Handler<> onReady, Handler<> onReturn, MoveTeamPage moveTeamPage, Handler<> moveHelpPage);

private:
    using Way = AllstarSide::Way;

    void read(Handler<> onFault = {});
    void onSuccessRead(const Value& reply);
    void showPhase();
    void showCountdown(const QString& goal, const QString& key);
    AllstarSide side(Way way) const { return {way, _match["teams"][int(way)]}; }

    void onTapYellBoardBtn();
    void onTapMyMovieBtn();
    void onTapDataBtn();
    void onTapResultBtn();
    void onTapAidBtn(Way way);
    void cheer(Way way);
    void onSuccessCheer(Way way);

    Part<TextField> _progressTxt{this, "progressTxt"};
    Part<TextField> _restTxt{this, "restTxt"};
    Part<TextField> _dateTxt{this, "dateTxt"};
    Part<> _trophy{this, "trophy"}; // in place of a countdown
    Parts<TeamSheet> _members{this, "member"};
    Parts<AllstarYellMeter> _meters{this, "meter"};
    Parts<ButtonMotion> _settingBtns{this, "settingBtn"};
    Parts<ButtonMotion> _aidBtns{this, "aidBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ButtonMotion> _helpBtn{this, "helpBtn"};
    Part<ButtonMotion> _yellBoardBtn{this, "yellBoardBtn"};
    Part<ButtonMotion> _myMovieBtn{this, "myMovieBtn"};
    Part<ButtonMotion> _dataBtn{this, "dataBtn"};
    Part<ButtonMotion> _resultBtn{this, "resultBtn"};

    SubScreen _dialog{this};
    Handler<> _onReady;
    MoveTeamPage _moveTeamPage;
    Value _match;
};
