#include "social/ScreenServices.h"

#include "base/Trace.h"
#include "runtime/Runtime.h"

#include <algorithm>

namespace {

constexpr Seconds fadeTime = 0.2s;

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
    ++_lastAsker;
    if (_loadingFlag)
        return _lastAsker;
    ButtonMotion::dropPendingActions();
    if (!_loading)
        _loading = create("Loading");
    _loadingFlag = true;
    playAll(_loading);
    Runtime::instance().stage->addChild(_loading);
    return _lastAsker;
}

void ScreenServices::stopLoading(int asker)
{
    if (asker == _lastAsker)
        stopLoading();
}

void ScreenServices::stopLoading()
{
    _loadingFlag = false;
    if (!_loading)
        return;
    _loading->removeFromParent();
    stopAll(_loading);
}

void ScreenServices::addOnStage(DisplayObject* object)
{
    Container* const stage = Runtime::instance().stage;
    stage->addChild(object);
    if (_loadingFlag)
        stage->addChild(_loading);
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
    std::erase_if(_alerts,
        [](const Alert& alert) { return alert.button1.callback != nullptr || alert.button2.callback != nullptr; });
    if (_alertBox)
        _alertBox->removeFromParent();
    _alertBox = nullptr;
    showNextAlert();
}

void ScreenServices::showNextAlert()
{
    if (_alerts.empty())
        return;
    _alertBox = create<AlertBox>();
    _alertBox->show(_alerts.front(), {this, &ScreenServices::onAnswer});
    Runtime::instance().overlay->addChild(_alertBox);
}

void ScreenServices::onAnswer(int button)
{
    const Alert answered = _alerts.front();
    _alertBox->removeFromParent();
    _alertBox = nullptr;
    _alerts.pop_front();
    showNextAlert();
    (button == 1 ? answered.button1 : answered.button2).callback();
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
