#include "classes/common/abroad/AbroadExecute.h"

#include "base/Lot.h"
#include "classes/common/abroad/AbroadResult.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<AbroadExecute> symbol("AbroadExecute");

constexpr int areaCount = int(abroadAreas.size());
constexpr int chances = 1'000'000;
constexpr double lightPerValue = 1.2;
constexpr QPointF flightStart(816, 441);
constexpr double flightScale = 5;
constexpr Seconds flightTime = 0.5s;
constexpr double highestJump = 60;
constexpr Seconds markTime = 0.5s;

void AbroadExecute::init(const Value& goods, Handler<> onLeave)
{
    _goods = goods;
    _onLeave = std::move(onLeave);
    SocialSound::instance().onPlaySound("abroad");
    _fields.showWide(goods);
    for (const Part<TextField>& field : _gainTxts)
        field->setText({});
    markNextArea();
    showMeter();
    _preTime = Runtime::instance().clock.now();
    on(Event::Frame, {this, &AbroadExecute::updateMeter});
    _tapBtn->on(Event::Press, {this, &AbroadExecute::onPressTapBtn});
}

void AbroadExecute::updateMeter()
{
    const std::chrono::nanoseconds now = Runtime::instance().clock.now();
    _gauge.advance(std::chrono::duration<double, std::milli>(now - std::exchange(_preTime, now)).count());
    showMeter();
}

void AbroadExecute::showMeter()
{
    _fill->setScaleX(_gauge.value());
    _plane->setX(_meterWidth * _gauge.value());
    _tapLight->setOpacity(std::min(1.0, lightPerValue * _gauge.value()));
}

void AbroadExecute::onPressTapBtn()
{
    if (_num == areaCount)
        return;
    const char* const area = abroadAreas[_num];
    const qint64 gain = _gauge.take(int(_goods["status"][area].integer()), double(drawLot(chances)) / chances);
    _gains.set(area, gain);
    markTap();
    cheer();
    flyText(_num++, gain);
    markNextArea();
}

// Leaves a pale copy of the plane where the gauge was hit, since the gauge runs on.
void AbroadExecute::markTap()
{
    const Ref<Picture> mark = Picture::of(*_plane);
    mark->setPosition(_plane->x() + mark->x(), _plane->y() + mark->y());
    mark->setOpacity(0.7);
    mark->setTouchable(false);
    _plane->parent()->addChildAt(mark, _plane->parent()->childIndex(_plane));
    tween(mark, markTime, {.opacity = 0, .ease = Ease::SineIn}, {mark.get(), &Picture::removeFromParent});
}

void AbroadExecute::markNextArea()
{
    _next->gotoAndStop(_num + 1);
}

// The fuller the gauge, the higher the player jumps.
void AbroadExecute::cheer()
{
    const Ref<Clip> flash = create("DiceEffect");
    flash->setPosition(_tapBtn->x(), _tapBtn->y());
    flash->setTouchable(false);
    addChild(flash);
    _figure->setY(_figureY - highestJump * _gauge.value());
    tween(_figure, flightTime, {.y = _figureY, .ease = Ease::BounceOut});
}

void AbroadExecute::flyText(int area, qint64 gain)
{
    const Ref<Clip> flying = create("AbroadText");
    flying->part<TextField>("txt").setText(QString("+%1").arg(gain));
    flying->setPosition(flightStart.x(), flightStart.y());
    flying->setScale(flightScale);
    flying->setTouchable(false);
    addChild(flying);
    const QPointF goal = _gainTxts[area]->boundsInParent().center();
    tween(flying, flightTime, {.x = goal.x(), .y = goal.y(), .scale = 1},
        {this, [this, text = flying.get(), area] { onCompleteTweenText(text, area); }});
}

void AbroadExecute::onCompleteTweenText(Clip* flying, int area)
{
    _gainTxts[area]->setText(flying->part<TextField>("txt").text());
    flying->removeFromParent();
    if (_num < areaCount || std::exchange(_sent, true))
        return;
    // If the reply is lost, the server may still have booked the trip, so only the user can resend the call.
    callLoading("writeAbroad", {{"gid", _goods["gid"]}, {"values", _gains}}, {this, &AbroadExecute::onSuccessWrite},
        {this, &AbroadExecute::leave});
}

void AbroadExecute::onSuccessWrite(const Value& reply)
{
    SocialSound::instance().onStopSound();
    SocialSound::instance().onPlaySe("abroad");
    _result.show<AbroadResult>({.place = SubScreen::Stage, .replaces = {this}})
        .init(_goods, reply, {this, &AbroadExecute::onReturnFromResult});
}

void AbroadExecute::onReturnFromResult()
{
    SocialInfo::instance().addAdInterstitial();
    leave();
}

void AbroadExecute::leave()
{
    SocialSound::instance().onPlaySound("clubhouse");
    _onLeave();
}
