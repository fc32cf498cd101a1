#include "classes/ground/banner/GroundBannerDetail.h"

static const SymbolClass<GroundBannerDetail> symbol("GroundBannerDetail");

void GroundBannerDetail::init(const Value& pages, Handler<> onReady, Handler<> onReturn)
{
    _closeBtn->onExecute(std::move(onReturn));
    _box->init(pages, std::move(onReady));
}
