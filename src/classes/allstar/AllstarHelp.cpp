#include "classes/allstar/AllstarHelp.h"

#include "social/SocialInfo.h"

static const SymbolClass<AllstarHelp> symbol("AllstarHelp");

void AllstarHelp::init(Handler<> onReady, Handler<> onReturn)
{
    const Query help{"DOZID.readAllstarHelp", {{"session_id", SocialInfo::instance().seid}}, "msg"};
    read(help, std::move(onReady), std::move(onReturn));
}
