#include "classes/common/maker/MakerPreview.h"

#include "runtime/Library.h"
#include "runtime/Tween.h"

static const SymbolClass<MakerPreview> symbol("MakerPreview");

constexpr int friendlyFace = 0;
constexpr int laughingFace = 3;
constexpr int firstSparkleFrame = 2;
constexpr int stepBackFrame = 2;
constexpr int stepForwardFrame = 9;
constexpr double hopHeight = 22;
constexpr Seconds hopTime = 0.45s;

// Builds the new figure while the old one still exists, so that pictures that both use need not be read again.
void MakerPreview::show(const Value& look, Handler<> onComplete)
{
    _coming->init({this, [=, this] { onCompleteAvatar(onComplete); }}, look);
}

void MakerPreview::onCompleteAvatar(const Handler<>& onComplete)
{
    std::swap(_shown, _coming);
    _coming->remove();
    _coming->removeFromParent();
    _box->addChild(_shown);
    onComplete();
}

void MakerPreview::cheer()
{
    _sparkle->gotoAndPlay(firstSparkleFrame);
    _shown->changeFace(laughingFace);
    _shown->setY(-hopHeight);
    tween(_shown, hopTime, {.y = 0, .ease = Ease::BounceOut}, {this, [this] { _shown->changeFace(friendlyFace); }});
}

void MakerPreview::stepBack(bool back)
{
    if (std::exchange(_isBack, back) != back)
        gotoAndPlay(back ? stepBackFrame : stepForwardFrame);
}
