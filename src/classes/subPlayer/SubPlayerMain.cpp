#include "classes/subPlayer/SubPlayerMain.h"

#include "classes/subPlayer/SubPlayerTop.h"
#include "social/SocialInfo.h"

static const SymbolClass<SubPlayerMain> symbol("SubPlayerMain");

void SubPlayerMain::init()
{
    SocialInfo& info = SocialInfo::instance();
    info.menu->layOut({});
    callLoading("readSubPlayerInfo", {}, {this, &SubPlayerMain::onSuccessRead}, {this, returnToGround});
}

void SubPlayerMain::onSuccessRead(const Value& reply)
{
    _top.show<SubPlayerTop>().init(reply, {this, returnToGround});
}
