#include "classes/common/article/ArticleBox.h"

#include "platform/Settings.h"
#include "qn/util/LoadChain.h"
#include "runtime/Library.h"
#include "runtime/TextField.h"

static const SymbolClass<ArticleBox> symbol("ArticleBox");

constexpr double belowPicture = 10;
constexpr double belowText = 24;

void ArticleBox::init(const Value& blocks, Handler<> onReady)
{
    _onReady = std::move(onReady);
    for (const Value& block : blocks)
        _blocks.push_back({block});
    loadInTurn(int(_blocks.size()), {this, &ArticleBox::loadPicture},
        {.onCompleteAll = {this, &ArticleBox::onCompletePictures}});
}

void ArticleBox::loadPicture(int i, const Handler<>& next)
{
    const Block& block = _blocks[size_t(i)];
    block.picture->loadDirectly(Settings::instance().dataUrl(), block.record["img"].text(), {this, next});
}

void ArticleBox::onCompletePictures()
{
    double top = 0;
    for (const Block& block : _blocks)
        top = addBlock(block, top) + belowText;
    scroll();
    _onReady();
}

double ArticleBox::addBlock(const Block& block, double top)
{
    const double columnWidth = window().width();
    if (block.picture->width() > columnWidth)
        block.picture->setScale(columnWidth / block.picture->width());
    block.picture->setX((columnWidth - block.picture->width()) / 2);

    const Ref<Clip> clip = create("ArticleBlock");
    TextField& txt = clip->part<TextField>("txt");
    txt.setGrowing(true);
    txt.setText(block.record["msg"]);
    txt.setY((block.picture->hasPicture() ? block.picture->height() : 0) + belowPicture);
    clip->addChild(block.picture);
    clip->setY(top);
    content->addChild(clip);
    return clip->boundsInParent().bottom();
}
