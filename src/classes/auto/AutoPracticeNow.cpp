#include "classes/auto/AutoPracticeNow.h"

#include "social/SocialInfo.h"

#include <algorithm>

static const SymbolClass<AutoPracticeNow> symbol("AutoPracticeNow");

constexpr QSizeF coachSize(208, 234);
constexpr Seconds tick = 0.25s;
constexpr auto grace = 30s; // for the server, after the end
constexpr Seconds beforeAsking = 5s;

void AutoPracticeNow::init(const Value& result, Handler<> onReturn, Handler<> onOver)
{
    _onOver = std::move(onOver);
    _returnBtn->onExecute(std::move(onReturn));
    _card->show(result, true);
    showCoach(_coachBox, practiceTypeOf(result["type"].text()), coachSize);
    _avatarBox->addChild(_avatar);
    _avatar->init({this, [this] { _avatar->executeDash(); }}, result["player"]);

    const std::chrono::milliseconds interval = std::chrono::seconds(int(result["interval"].integer()));
    _endTime = SocialInfo::instance().currentTime + interval.count();
    _ticks = every(tick, {this, &AutoPracticeNow::countDown});
    countDown();
}

void AutoPracticeNow::countDown()
{
    const std::chrono::milliseconds rest(_endTime - SocialInfo::instance().currentTime);
    _restTxt->setText(QString::number(std::max(rest, 0ms) / 1min));
    if (rest > -grace)
        return;
    _ticks->stop();
    after(beforeAsking, {this, [this] { _onOver(); }});
}
