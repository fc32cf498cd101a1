#include "classes/ground/bonus/LoginBonus.h"

#include "classes/common/library/QueuedPicture.h"
#include "sound/SocialSound.h"

static const SymbolClass<LoginBonus> symbol("GroundLoginBonus");

constexpr int dayCount = 30;
constexpr int daysInRow = 8;
constexpr QSizeF dayPitch(76, 90);
constexpr QSizeF thumbnailBox(50, 50);
constexpr int specialDay = 2; // the frame on which the day's ticket makes room for a thumbnail

constexpr QSizeF pictureBox(184, 166);
constexpr QPointF firstPopUp(568, 286); // between the heading and what the secretary says
constexpr double popUpOffset = 20;
constexpr int popUpsInStack = 7; // a further one would leave the stage, so it begins a new stack
constexpr Seconds popUpGrowing = 0.3s;
constexpr Seconds betweenPopUps = 0.2s;

void LoginBonus::init(const Value& bonuses, qint64 loginCount, const Value& bonusTable, Handler<> onReturn)
{
    _veil->setVisible(false);
    _startBtn->setVisible(false);
    _startBtn->onExecute(std::move(onReturn));
    _secretary->onSpeak("お帰りなさい。\n今日のログインボーナスはこれよ！");
    _countTxt->setText(loginCount);
    makeDays(loginCount);
    for (const Value& entry : bonusTable)
        markSpecialDay(entry);
    for (const Value& bonus : bonuses)
        makePopUp(bonus);
    loadInTurn(this, std::exchange(_pictures, {}), {.onCompleteAll = {this, &LoginBonus::showPopUps}});
}

void LoginBonus::makeDays(qint64 loginCount)
{
    for (int i = 0; i < dayCount; ++i) {
        const Ref<Clip> day = create("GroundLoginDay");
        const int row = i / daysInRow;
        day->setPosition(dayPitch.width() * (i % daysInRow), dayPitch.height() * row);
        day->part<TextField>("dayTxt").setText(i + 1);
        if (i + 1 == loginCount)
            day->addChild(create("GroundLoginToday"));
        if (i < loginCount)
            day->addChild(create("GroundLoginStamp"));
        _calendar->addChild(day);
        _days.push_back(day);
    }
}

void LoginBonus::markSpecialDay(const Value& entry)
{
    const qint64 number = entry["continuous"].integer();
    if (number < 1 || number > dayCount)
        return;
    Clip& day = *_days[size_t(number - 1)];
    day.gotoAndStop(specialDay);
    _pictures.push_back(queueDataPicture(day.find("box"), entry["filename"].text(), thumbnailBox));
}

void LoginBonus::makePopUp(const Value& bonus)
{
    const Ref<Clip> popUp = create("GroundLoginBonusList");
    const double offset = popUpOffset * double(_popUps.size() % popUpsInStack);
    popUp->setPosition(firstPopUp.x() + offset, firstPopUp.y() + offset);
    popUp->setScale(0);
    popUp->part<TextField>("nameTxt").setText(bonus["name"]);
    popUp->part<ButtonMotion>("closeBtn").onExecute({this, [this, own = popUp.get()] { closePopUp(own); }});
    _pictures.push_back(queueDataPicture(popUp->find("box"), bonus["filename"].text(), pictureBox));
    _popUps.push_back(popUp);
}

void LoginBonus::showPopUps()
{
    SocialSound::instance().onPlaySe("goal");
    Seconds delay = 0s;
    for (const Ref<Clip>& popUp : _popUps) {
        addChild(popUp);
        tween(popUp, popUpGrowing, {.scale = 1, .ease = Ease::BackOut, .delay = delay});
        delay += betweenPopUps;
    }
    showWhatIsLeft();
}

void LoginBonus::closePopUp(Clip* popUp)
{
    popUp->removeFromParent();
    std::erase_if(_popUps, [=](const Ref<Clip>& open) { return open.get() == popUp; });
    showWhatIsLeft();
}

void LoginBonus::showWhatIsLeft()
{
    _veil->setVisible(!_popUps.empty());
    _startBtn->setVisible(_popUps.empty());
}
