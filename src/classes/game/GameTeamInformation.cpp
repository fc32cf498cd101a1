#include "classes/game/GameTeamInformation.h"

#include "base/MatchProgress.h"
#include "classes/common/team/TeamSkillPage.h"

static const SymbolClass<GameTeamInformation> symbol("GameTeamInformation");

namespace {

Ref<Clip> makeMainPage(TeamProfile team, bool announced)
{
    if (!announced)
        team.formation = {};
    const Ref<Clip> page = create("GameTeamInformationMain");
    page->part<TeamSheet>("sheet").show(team);
    page->part("sheet.member").setVisible(announced);
    page->part("stamemWait").setVisible(!announced);
    return page;
}

} // namespace

void GameTeamInformation::init(Handler<> onReady, Handler<> onReturn)
{
    read("readTeamInfo", Value::record(), std::move(onReady), std::move(onReturn));
}

TeamPager::Pages GameTeamInformation::makePages(const Value& reply)
{
    const TeamProfile team = TeamProfile::ofInformation(reply);
    const bool announced = progressOf(reply["galaxy"]) != MatchProgress::Preparation;
    const Ref<Clip> mainPage = makeMainPage(team, announced);
    const Ref<Clip> clubPage = create("GameTeamInformationSub");
    clubPage->part<TeamSheet>("sheet").show(team);
    if (!announced)
        return {mainPage, clubPage};

    const Ref<TeamSkillPage> skillPage = create<TeamSkillPage>();
    skillPage->init(reply);
    return {skillPage, mainPage, clubPage};
}
