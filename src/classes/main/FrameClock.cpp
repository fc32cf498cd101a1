#include "classes/main/FrameClock.h"

#include "runtime/Runtime.h"
#include "social/SocialInfo.h"

#include <algorithm>

namespace {

constexpr qint64 longestPause = 180000; // ms between two frames: beyond it the user was away

} // namespace

void FrameClock::setTime(qint64 serverTime)
{
    SocialInfo::instance().currentTime = serverTime;
    _preTime = Runtime::instance().clock.deviceTime();
}

void FrameClock::start()
{
    Container* const stage = Runtime::instance().stage;
    stage->on(Event::Frame, {this, &FrameClock::onEnterframe});
    stage->on(Event::Deactivated, {this, &FrameClock::onDeActive});
    stage->on(Event::Activated, {this, &FrameClock::onActive});
}

void FrameClock::stop()
{
    endLife();
}

void FrameClock::onEnterframe()
{
    SocialInfo& info = SocialInfo::instance();
    const qint64 now = Runtime::instance().clock.deviceTime();
    const qint64 elapsed = now - std::exchange(_preTime, now);
    info.currentTime += elapsed;
    info.stamina = std::clamp<qint64>(info.stamina + elapsed, 0, fullCount);

    const bool busy = info.practiceFlag || info.sharing().shareLineFlag() || info.loadingFlag();
    if (elapsed > longestPause && !busy)
        tellIdleReturn();
}

void FrameClock::tellIdleReturn()
{
    SocialInfo::instance().alert(QStringLiteral("しばらく操作が行われなかったため、グラウンドに戻ります。"), {},
        QStringLiteral("OK"), {this, [] {
                                   SocialInfo& info = SocialInfo::instance();
                                   info.moveScene(QStringLiteral("ground"));
                                   info.removeAdBanner();
                               }});
}

void FrameClock::onDeActive()
{
    const SocialInfo& info = SocialInfo::instance();
    info.userTable->set({{"pretime", info.currentTime}, {"stamina", info.stamina}}, {}, {});
}

void FrameClock::onActive()
{
    SocialInfo::instance().sharing().completePendingShare();
}
