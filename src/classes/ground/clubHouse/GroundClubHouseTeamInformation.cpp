#include "classes/ground/clubHouse/GroundClubHouseTeamInformation.h"

#include "base/MatchProgress.h"
#include "classes/common/team/TeamBlocks.h"
#include "classes/common/team/TeamSkillPage.h"
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundClubHouseTeamInformation> symbol("GroundClubHouseTeamInformation");

namespace {

bool isAnnounced(const Value& reply)
{
    const bool isLeague = GroundInformation::instance().is_league;
    return progressOf(reply[isLeague ? "galaxy" : "champions"]) != MatchProgress::Preparation;
}

// From the announcement of the starting members to the final whistle.
bool isUnderWay(const Value& schedule)
{
    using enum MatchProgress;
    const MatchProgress progress = progressOf(schedule);
    return progress == Announced || progress == FirstHalf || progress == HalfTime || progress == SecondHalf;
}

QString readCommand()
{
    return GroundInformation::instance().is_league ? "readTeamInfo" : "readChampionsCupTeamInfo";
}

Ref<Clip> makeSheetPage(const QString& name, const Value& reply)
{
    const Ref<Clip> page = create(name);
    page->part<TeamSheet>("sheet").show(TeamProfile::ofInformation(reply));
    return page;
}

Ref<Clip> makeOpponentPage(const Value& reply)
{
    const Ref<Clip> page = makeSheetPage("GroundClubHouseTeamInformationOpponent", reply);
    page->part("sheet.member").setVisible(isAnnounced(reply));
    page->part("stamemWait").setVisible(!isAnnounced(reply));
    return page;
}

} // namespace

void GroundClubHouseTeamInformation::init(Handler<> onReady, Handler<> onReturn, std::optional<qint64> opponent)
{
    GroundInformation& ground = GroundInformation::instance();
    ground.isSelected = false;
    _isOpponent = opponent.has_value();

    Value args = Value::record();
    if (opponent || !ground.myteam)
        args.set("tid", opponent.value_or(ground.tid));
    read(readCommand(), args, std::move(onReady), std::move(onReturn));
}

TeamPager::Pages GroundClubHouseTeamInformation::makePages(const Value& reply)
{
    const Ref<Clip> mainPage = _isOpponent ? makeOpponentPage(reply) : makePatternPage(reply);
    const Ref<Clip> stadiumPage = makeSheetPage("GroundClubHouseTeamInformationSub", reply);
    if (!isAnnounced(reply) || !GroundInformation::instance().myteam)
        return {mainPage, stadiumPage};

    const Ref<TeamSkillPage> skillPage = create<TeamSkillPage>();
    skillPage->init(reply);
    return {skillPage, mainPage, stadiumPage};
}

Ref<Clip> GroundClubHouseTeamInformation::makePatternPage(const Value& reply)
{
    const Ref<Clip> page = makeSheetPage("GroundClubHouseTeamInformationMain", reply);
    TeamProfile team = TeamProfile::ofInformation(reply);
    for (const QString number : {"1", "2"}) {
        team.formation = reply["formation" + number];
        page->part<TeamFormation>("formationMc" + number).show(team);
    }

    const GroundInformation& ground = GroundInformation::instance();
    _patterns = {.isAuto = reply["team"]["is_auto_formation"].integer() == 1,
        .fid = reply["formation"]["fid"].integer(),
        .formation1 = reply["formation1"],
        .formation2 = reply["formation2"]};
    _matchUnderWay = isUnderWay(reply["champions"]) || (ground.is_league && isUnderWay(reply["galaxy"]));
    ButtonMotion& patternBtn = page->part<ButtonMotion>("patternBtn");
    patternBtn.setVisible(ground.myteam);
    patternBtn.onExecute({this, &GroundClubHouseTeamInformation::onTapPatternBtn}, SwipePager::tapLimit);
    return page;
}

void GroundClubHouseTeamInformation::onTapPatternBtn()
{
    if (_matchUnderWay)
        return tell("試合中は、戦いパターンの変更はできません。");
    _pattern.show<GroundChangePattern>({.menu = GroundChangePattern::menuLayout})
        .init(_patterns, {this, &GroundClubHouseTeamInformation::takePattern});
}

// Reads the members and this page again: the team's values depend on the positions of the pattern in force.
void GroundClubHouseTeamInformation::takePattern(const BattlePatterns& saved)
{
    _patterns = saved;
    SocialInfo& info = SocialInfo::instance();
    info.readInBackground(GroundInformation::instance().changeMembers);
    info.readInBackground({this, &GroundClubHouseTeamInformation::readAgain});
}

void GroundClubHouseTeamInformation::readAgain()
{
    call(readCommand(), {}, {this, &GroundClubHouseTeamInformation::show});
}
