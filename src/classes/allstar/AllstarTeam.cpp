#include "classes/allstar/AllstarTeam.h"

#include "classes/common/board/CommentBoard.h"
#include "classes/common/cheer/CheerScreen.h"
#include "classes/common/tactics/Positioning.h"
#include "classes/common/tactics/StrategyScreen.h"

static const SymbolClass<AllstarTeam> symbol("AllstarTeam");

namespace {

constexpr StrategyMode allstarStrategy{
    .readCommand = "readAllstarPlayerTactics",
    .writeCommand = "writeAllstarPlayerTactics",
    .closes = true,
};

BoardMode allstarTeamBoard(const Value& tid)
{
    return {.title = "チーム掲示板",
        .backing = "BoardBackingTeam",
        .readCommand = "readAllstarTeamBoard",
        .readArgs = {{"tid", tid}},
        .writeCommand = "writeAddAllstarTeamBoard"};
}

PositioningMode allstarPositioning(const Value& tid)
{
    return {.readCommand = "readAllstarStamem",
        .readArgs = {{"tid", tid}},
        .writeCommand = "writeAllstarStamemPos",
        .writeArgs = {{"tid", tid}},
        .ownsDefaultPlayers = false};
}

} // namespace

void AllstarTeam::init(const AllstarSide& side, MatchProgress progress, Handler<> onReturn)
{
    _tid = side.tid();
    _nameTxt->setText(side.name());
    _colours->gotoAndStop(1 + side.way);
    _sheet->show(TeamProfile::ofCup(side.record));

    const bool isMember = side.record["team"]["is_stamem"].integer() != 0;
    _outsiderMark->setVisible(!isMember);
    _teamBoardBtn->setVisible(isMember);
    _positioningBtn->setVisible(isMember);
    _strategyBtn->setVisible(isMember);
    _aidBtn->setVisible(isMember && progress == MatchProgress::HalfTime);

    _returnBtn->onExecute(std::move(onReturn));
    _teamBoardBtn->onExecute({this, &AllstarTeam::onTapTeamBoardBtn});
    _positioningBtn->onExecute({this, &AllstarTeam::onTapPositioningBtn});
    _strategyBtn->onExecute({this, &AllstarTeam::onTapStrategyBtn});
    _aidBtn->onExecute({this, &AllstarTeam::onTapAidBtn});
}

void AllstarTeam::onTapTeamBoardBtn()
{
    _dialog.open<CommentBoard>({.place = SubScreen::Dialog})
        .init(allstarTeamBoard(_tid), _dialog.ready(), _dialog.back());
}

void AllstarTeam::onTapPositioningBtn()
{
    _dialog.open<Positioning>({.place = SubScreen::Stage})
        .init(allstarPositioning(_tid), _dialog.ready(), _dialog.back());
}

void AllstarTeam::onTapStrategyBtn()
{
    _dialog.open<StrategyScreen>({.place = SubScreen::Dialog}).init(allstarStrategy, _dialog.ready(), _dialog.back());
}

void AllstarTeam::onTapAidBtn()
{
    _dialog.open<CheerScreen>({.place = SubScreen::Dialog}).init("writeAllstarYell", _dialog.ready(), _dialog.back());
}
