#include "social/ScreenServices.h"

#include "base/Trace.h"
#include "runtime/Canvas.h"
#include "runtime/FreshImage.h"
#include "runtime/Runtime.h"

#include <algorithm>

namespace {

constexpr Seconds fadeTime = 0.2s;
constexpr Seconds patience = 0.5s;      // before the loading indicator becomes visible
constexpr Seconds appearance = 0.1s;    // fade of the dimming and the indicator
constexpr Seconds breath = 0.1s;        // two loads with a shorter pause count as one
constexpr Seconds dissolveTime = 0.12s; // from one scene to the next

template <class Treat>
void treatClips(Clip* clip, const Treat& treat)
{
    std::vector<Ref<Clip>> inner;
    for (int i = 0; i < clip->childCount(); ++i) {
        if (Clip* const child = dynamic_cast<Clip*>(clip->childAt(i)))
            inner.emplace_back(child);
    }
    for (const Ref<Clip>& child : inner) {
        treatClips(child, treat);
        treat(child);
    }
}

void fade(DisplayObject* object, double from, double to, Handler<> onComplete)
{
    object->setOpacity(from);
    tween(object, fadeTime, {.opacity = to, .ease = Ease::Linear}, std::move(onComplete));
}

} // namespace

int ScreenServices::startLoading()
{
    ++_lastIndicator;
    if (std::exchange(_loadingFlag, true))
        return _lastIndicator;
    ButtonMotion::dropPendingActions();
    if (!_loading)
        _loading = create("Loading");
    playAll(_loading);
    _loading->setTouchable(true);
    Runtime& runtime = Runtime::instance();
    runtime.stage->addChild(_loading);
    if (runtime.clock.now() - _loadingEnd > breath) {
        _loading->setOpacity(0);
        _waitingSince = runtime.clock.now();
    }
    showLoading();
    return _lastIndicator;
}

// Makes the indicator visible after a while. Below a dialog it stays invisible, as it would show around the edges.
void ScreenServices::showLoading()
{
    stopTweens(_loading);
    const Seconds left = _waitingSince + patience - Runtime::instance().clock.now();
    if (_alerts.empty())
        tween(_loading, appearance, {.opacity = 1, .ease = Ease::Linear, .delay = std::max(left, Seconds(0))});
    else
        tween(_loading, appearance, {.opacity = 0, .ease = Ease::Linear});
}

void ScreenServices::stopLoading(int indicator)
{
    if (indicator == _lastIndicator)
        stopLoading();
}

void ScreenServices::stopLoading()
{
    if (!std::exchange(_loadingFlag, false))
        return;
    Runtime& runtime = Runtime::instance();
    _loadingEnd = runtime.clock.now();
    runtime.pointer.uncover();
    stopAll(_loading);
    if (_loading->opacity() == 0)
        return _loading->removeFromParent();
    // It fades out above the new content. Otherwise the screen would flicker after a wait just longer than `patience`.
    runtime.overlay->addChildAt(_loading, 0);
    vanish(_loading);
}

void ScreenServices::addOnStage(DisplayObject* object)
{
    Container* const stage = Runtime::instance().stage;
    stage->addChild(object);
    if (_still)
        stage->addChild(_still);
    if (_loadingFlag)
        stage->addChild(_loading);
}

Ref<Picture> ScreenServices::still() const
{
    const Runtime& runtime = Runtime::instance();
    const QSize pixels = (QSizeF(stageWidth, stageHeight) * runtime.displayScale).toSize();
    if (_loading)
        _loading->setVisible(false); // it is shown above the picture anyway
    Strokes strokes;
    runtime.stage->draw(Canvas(strokes, pixels, QTransform::fromScale(runtime.displayScale, runtime.displayScale)));
    if (_loading)
        _loading->setVisible(true);
    QImage image = freshImage(pixels, QImage::Format_RGB32); // the stage is opaque
    paintStrokesAnew(image, strokes, {image.rect()});
    return make<Picture>(image, runtime.displayScale);
}

void ScreenServices::layOver(const Ref<Picture>& still)
{
    if (_still)
        _still->removeFromParent();
    _still = still;
    _still->setTouchable(false);
    _still->on(Event::Frame, {this, &ScreenServices::dissolve});
    addOnStage(_still);
}

void ScreenServices::dissolve()
{
    if (_loadingFlag)
        return;
    const Ref<Picture> still = std::exchange(_still, nullptr);
    still->off(Event::Frame);
    tween(still, dissolveTime, {.opacity = 0, .ease = Ease::Linear}, {still.get(), &Picture::removeFromParent});
}

void ScreenServices::appear(DisplayObject* object)
{
    object->setOpacity(0.3); // so that the first frame shows something
    tween(object, appearance, {.opacity = 1, .ease = Ease::Linear});
}

void ScreenServices::vanish(DisplayObject* object)
{
    object->setTouchable(false);
    tween(object, appearance, {.opacity = 0, .ease = Ease::Linear}, {object, &DisplayObject::removeFromParent});
}

void ScreenServices::onFadeIn(DisplayObject* object, Handler<> onComplete)
{
    fade(object, 0, 1, std::move(onComplete));
}

void ScreenServices::onFadeOut(DisplayObject* object, Handler<> onComplete)
{
    fade(object, 1, 0, std::move(onComplete));
}

void ScreenServices::onFadeInOutBlack(Handler<> onComplete, Handler<> onComplete2)
{
    _atBlack.push_back(std::move(onComplete));
    _afterBlack.push_back(std::move(onComplete2));
    const double from = black->onDisplay() ? black->opacity() : 0;
    Runtime::instance().stage->addChild(black);
    fade(black, from, 1, {this, &ScreenServices::onBlack});
}

void ScreenServices::onBlack()
{
    fade(black, 1, 0, {this, &ScreenServices::onBackFromBlack}); // first: a handler may begin the next fade
    for (const Handler<>& handler : std::exchange(_atBlack, {}))
        handler();
}

void ScreenServices::onBackFromBlack()
{
    black->removeFromParent();
    black->setOpacity(1);
    for (const Handler<>& handler : std::exchange(_afterBlack, {}))
        handler();
}

void ScreenServices::alert(const Alert& alert)
{
    trace("title   : " + alert.title);
    trace("message : " + alert.message);
    if (std::ranges::find(_alerts, alert) != _alerts.end())
        return;
    _alerts.push_back(alert);
    if (_alerts.size() == 1)
        showNextAlert();
}

void ScreenServices::dropQuestions()
{
    const auto isQuestion
        = [](const Alert& alert) { return alert.button1.callback != nullptr || alert.button2.callback != nullptr; };
    const bool staysOnShow = !_alerts.empty() && !isQuestion(_alerts.front());
    std::erase_if(_alerts, isQuestion);
    if (staysOnShow || !_alertBox)
        return;
    closeAlert();
    showNextAlert();
    brighten();
}

void ScreenServices::showNextAlert()
{
    if (_loadingFlag) {
        _waitingSince = Runtime::instance().clock.now(); // the wait starts over after a dialog
        showLoading();
    }
    if (_alerts.empty())
        return;
    Runtime::instance().closeKeyboard(nullptr); // it would cover the dialog
    Container* const overlay = Runtime::instance().overlay;
    if (!_dimming) {
        _dimming = create("Dimming");
        overlay->addChild(_dimming);
        appear(_dimming);
    }
    _dimming->setTouchable(true);
    _alertBox = create<AlertBox>();
    _alertBox->show(_alerts.front(), {this, &ScreenServices::onAnswer});
    overlay->addChild(_alertBox);
    if (_lastBox && _lastBox->onDisplay())
        overlay->addChild(_lastBox); // the panel seems to stay, and only its text changes
    else
        appear(_alertBox);
}

// Only a picture of the dialog fades out: the dialog itself is gone at once.
void ScreenServices::closeAlert()
{
    const Ref<Picture> last = Picture::of(*_alertBox);
    std::exchange(_alertBox, nullptr)->removeFromParent();
    Runtime::instance().overlay->addChild(last);
    vanish(last);
    _lastBox = last;
}

// Removes the dimming after the last dialog. An answer often sends a call whose result is the next dialog, so the
// dimming stays during the call, until the loading indicator becomes visible.
void ScreenServices::brighten()
{
    if (!_dimming)
        return;
    _dimming->off(Event::Frame);
    if (!_alerts.empty())
        return;
    if (_loadingFlag && _loading->opacity() == 0) {
        _dimming->setTouchable(false);
        _dimming->on(Event::Frame, {this, &ScreenServices::brighten});
    } else {
        vanish(std::exchange(_dimming, nullptr));
    }
}

void ScreenServices::onAnswer(int button)
{
    const Ref<Object> alive(this);
    const Alert answered = _alerts.front();
    closeAlert();
    _alerts.pop_front();
    showNextAlert();
    (button == 1 ? answered.button1 : answered.button2).callback();
    brighten();
}

void stopAll(Clip* clip)
{
    treatClips(clip, [](Clip* inner) { inner->stop(); });
}

void playAll(Clip* clip)
{
    treatClips(clip, [](Clip* inner) { inner->play(); });
}

void deleteAll(Clip* clip)
{
    treatClips(clip, [](Clip* inner) {
        inner->stop();
        inner->removeFromParent();
    });
}
