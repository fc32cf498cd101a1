#include "classes/ground/banner/GroundBannerDetail.h"

#include "qn/util/LoadChain.h"
#include "runtime/Library.h"

namespace {

const SymbolClass<GroundBannerDetail> symbol("GroundBannerDetail");

constexpr double columnWidth = 722;
constexpr double belowPicture = 10;
constexpr double belowText = 24;

} // namespace

void GroundBannerDetail::init(const Value& pages, Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(std::move(onReturn));
    for (const Value& page : pages)
        _pages.push_back({page});
    loadInTurn(int(_pages.size()), {this, &GroundBannerDetail::loadPicture},
        {.onCompleteAll = {this, &GroundBannerDetail::onCompletePictures}});
}

void GroundBannerDetail::loadPicture(int i, const Handler<>& next)
{
    const Page& page = _pages[size_t(i)];
    page.picture->load(page.record["img"].text(), next);
}

void GroundBannerDetail::onCompletePictures()
{
    double top = 0;
    for (const Page& page : _pages)
        top = addBlock(page, top) + belowText;
    _box->scroll(_upBtn, _downBtn);
    _onReady();
}

double GroundBannerDetail::addBlock(const Page& page, double top)
{
    if (page.picture->width() > columnWidth)
        page.picture->setScale(columnWidth / page.picture->width());
    page.picture->setX((columnWidth - page.picture->width()) / 2);

    const Ref<Clip> block = create("GroundBannerContent");
    TextField& txt = block->part<TextField>("txt");
    txt.setGrowing(true);
    txt.setText(page.record["msg"].text());
    txt.setY(page.picture->height() + belowPicture);
    block->addChild(page.picture);
    block->setY(top);
    _box->content->addChild(block);
    return block->boundsInParent().bottom();
}
