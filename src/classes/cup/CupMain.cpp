#include "classes/cup/CupMain.h"

#include "classes/cup/CupFrame.h"
#include "classes/cup/champ/CupChamp.h"
#include "classes/cup/rays/CupRaysSelect.h"
#include "qn/util/DateUtil.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<CupMain> symbol("CupMain");

void CupMain::init()
{
    SocialInfo& info = SocialInfo::instance();
    info.menu->layOut({.groundX = cupMenuX});
    SocialSound::instance().onPlaySound("game");
    _top->setVisible(false);
    _raysBtn->onExecute({this, [this] { _cup.show<CupRaysSelect>(leaveTop()).init(); }});
    _championBtn->onExecute({this, &CupMain::onTapChampionBtn});

    callLoading("readCupInfo", {}, {this, &CupMain::onSuccessRead}, {this, returnToGround});
}

void CupMain::onSuccessRead(const Value& reply)
{
    _championsOpen = reply["champions"]["is_open"].integer() == 1;
    _raysBtn->txt->setText(DateUtil::getHM(reply["rays"]["date"].text()));
    _championBtn->txt->setText(DateUtil::getHM(reply["champions"]["date"].text()));
    _top->setVisible(true);
}

void CupMain::onTapChampionBtn()
{
    if (!_championsOpen)
        return tell("現在開催されておりません。");
    SubScreen::Options options = leaveTop();
    options.replaces.push_back(_board);
    _cup.open<CupChamp>(options).init(_cup.ready());
}

// The options of a cup, which replaces the top. Leaving the cup restarts the scene.
SubScreen::Options CupMain::leaveTop()
{
    return {
        .replaces = {_top}, .menu = cupMenu, .onBack = {this, [] { SocialInfo::instance().moveScene(Scene::cup); }}};
}
