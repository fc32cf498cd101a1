#include "classes/main/FrameClock.h"

#include "runtime/Runtime.h"
#include "social/Sharing.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"

#include <algorithm>

constexpr qint64 longestPause = 180000; // ms between two frames: beyond it the user was away

void FrameClock::setTime(qint64 serverTime)
{
    SocialInfo::instance().currentTime = serverTime;
    _preTime = Runtime::instance().clock.deviceTime();
}

void FrameClock::start()
{
    advance(); // the time before the game began does not count as an absence
    Container* const stage = Runtime::instance().stage;
    stage->on(Event::Frame, {this, &FrameClock::onEnterframe});
    stage->on(Event::Deactivated, {this, [] { SocialInfo::instance().storePracticeCount(); }});
    stage->on(Event::Activated, {this, &FrameClock::onActive});
}

qint64 FrameClock::advance()
{
    SocialInfo& info = SocialInfo::instance();
    const qint64 now = Runtime::instance().clock.deviceTime();
    const qint64 elapsed = std::max<qint64>(0, now - std::exchange(_preTime, now)); // the clock may be set back
    info.currentTime += elapsed;
    info.stamina = std::clamp<qint64>(info.stamina + elapsed, 0, fullPracticeCount);
    return elapsed;
}

void FrameClock::onEnterframe()
{
    SocialInfo& info = SocialInfo::instance();
    const bool wasAway = advance() > longestPause;
    const bool isTyping = Runtime::instance().isTyping(); // the user would lose the text
    const bool busy = info.practiceFlag || info.sharing().shareLineFlag() || info.loadingFlag() || isTyping;
    if (wasAway && !busy)
        tell("しばらく操作が行われなかったため、グラウンドに戻ります。", {this, &FrameClock::returnToGround});
}

// A method, not a lambda, so that the dialog comes up only once: alerts with the same callback are equal.
void FrameClock::returnToGround()
{
    SocialInfo::instance().moveScene(Scene::ground);
}

void FrameClock::onActive()
{
    onEnterframe(); // first, while the share still counts as pending: a user who was sharing was not idle
    SocialInfo::instance().sharing().completePendingShare();
}
