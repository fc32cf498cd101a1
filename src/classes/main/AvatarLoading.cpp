#include "classes/main/AvatarLoading.h"

#include "runtime/Library.h"
#include "runtime/Runtime.h"

static const SymbolClass<AvatarLoading> symbol("AvatarLoading");

namespace {

constexpr double lineY = stageHeight / 2;
constexpr double lineHeight = 10;

QImage whiteDot()
{
    QImage dot(1, 1, QImage::Format_RGB32);
    dot.fill(Qt::white);
    return dot;
}

} // namespace

AvatarLoading::AvatarLoading() : _line(make<Picture>(whiteDot()))
{
    _line->setPosition(0, lineY - lineHeight / 2);
    _line->setHeight(lineHeight);
    addChildAt(_line, childIndex(_main));
}

void AvatarLoading::show(double percent)
{
    _line->setWidth(std::max(1.0, stageWidth * percent / 100));
    _txt->setText(QString::number(int(percent)) + '%');
}

void AvatarLoading::finish(Handler<> onGone)
{
    constexpr Seconds time = 1s;
    constexpr double beyond = 50; // the line leaves the display to the right
    show(100);
    tween(_line, time, {.x = stageWidth + beyond, .scaleX = 0, .ease = Ease::SineIn});
    tween(_txt, time, {.opacity = 0, .ease = Ease::Linear}, {this, [=, this] { leave(onGone); }});
}

void AvatarLoading::leave(const Handler<>& onGone)
{
    _main->stop();
    onGone(); // the next screen dissolves out of this one
    removeFromParent();
}
