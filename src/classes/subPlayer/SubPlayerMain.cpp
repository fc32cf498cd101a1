#include "classes/subPlayer/SubPlayerMain.h"

#include "classes/common/host/ReturnToGround.h"
#include "classes/subPlayer/SubPlayerTop.h"
#include "social/SocialInfo.h"

static const SymbolClass<SubPlayerMain> symbol("SubPlayerMain");

void SubPlayerMain::init()
{
    SocialInfo& info = SocialInfo::instance();
    info.menu->layOut({});
    info.startLoading();
    info.amfService({this, &SubPlayerMain::onSuccessRead}, {}, "DOZID.readSubPlayerInfo", {{"session_id", info.seid}},
        {this, returnToGround});
}

void SubPlayerMain::onSuccessRead(const Value& reply)
{
    SocialInfo::instance().stopLoading();
    _top.show<SubPlayerTop>().init(reply, {this, returnToGround});
}
