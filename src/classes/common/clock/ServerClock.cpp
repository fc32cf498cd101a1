#include "classes/common/clock/ServerClock.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

#include <QDateTime>

static const SymbolClass<ServerClock> symbol("ServerClock");

constexpr qint64 millisecondsPerMinute = 60000;

void ServerClock::enterDisplay()
{
    showTime();
    on(Event::Frame, {this, &ServerClock::showTime});
    Clip::enterDisplay();
}

void ServerClock::leaveDisplay()
{
    off(Event::Frame, {this, &ServerClock::showTime});
    Clip::leaveDisplay();
}

void ServerClock::showTime()
{
    const qint64 now = SocialInfo::instance().currentTime;
    const qint64 minute = now / millisecondsPerMinute;
    if (std::exchange(_minuteShown, minute) == minute)
        return;
    const QTime time = QDateTime::fromMSecsSinceEpoch(now).time();
    _hourTxt->setText(time.toString("HH"));
    _minTxt->setText(time.toString("mm"));
}
