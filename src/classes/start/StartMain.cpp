#include "classes/start/StartMain.h"

#include "classes/common/maker/InputUserData.h"
#include "classes/common/maker/SelectAvatar.h"
#include "classes/start/StartConference.h"
#include "classes/start/StartOpening.h"
#include "classes/start/StartSelectTeam.h"
#include "info/StartInfo.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<StartMain> symbol("StartMain");

constexpr QPointF secretaryPlace(808, 354);
constexpr Seconds cheerDelay = 0.3s;

void StartMain::init()
{
    _secretary = create<ChatterCharacter>("MakerSecretary");
    _secretary->setPosition(secretaryPlace.x(), secretaryPlace.y());
    _returnBtn->onExecute(SocialInfo::instance().returnTitle);
    _returnBtn->setVisible(false);
    _step.show<StartOpening>().init({this, &StartMain::showMaker});
}

void StartMain::remove()
{
    Screen::remove();
    if (const Ref<ChatterCharacter> secretary = std::exchange(_secretary, nullptr))
        secretary->removeFromParent();
    StartInfo::instance() = {};
}

void StartMain::showMaker()
{
    SocialInfo::instance().screen().holdPicture(); // while the last step and the secretary are still shown
    _secretary->removeFromParent();
    SelectAvatar& maker = _step.open<SelectAvatar>({.onShow = {this, &StartMain::onShowMaker}});
    maker.init(StartInfo::instance(),
        {.onReady = _step.ready(),
            .onShown = {this, [this] { say(SelectAvatar::advice); }},
            .onNext = {this, &StartMain::showPicker}});
}

// The way back to the title is for users who already have an account: they may have come here by mistake.
void StartMain::onShowMaker()
{
    addChild(_returnBtn); // in front of the maker, and behind the next step
    _returnBtn->setVisible(SocialInfo::instance().createSubAccount);
}

void StartMain::showPicker()
{
    _step.show<InputUserData>().init(
        StartInfo::instance(), {.onNext = {this, &StartMain::showClubs}, .onRemake = {this, &StartMain::showMaker}});
    say(InputUserData::advice);
}

void StartMain::showClubs()
{
    _secretary->removeFromParent(); // until there are clubs to choose from
    _step.show<StartSelectTeam>().init({.secretary = _secretary,
        .onShown = {this, [this] { say("所属したいチームを選択してね。"); }},
        .onRemake = {this, &StartMain::showMaker},
        .onMoveConference = {this, &StartMain::showConference}});
}

void StartMain::showConference()
{
    _step.show<StartConference>().init();
    say("入団おめでとうございます！\nレギュラー目指してがんばってね!", ChatterCharacter::Glad);
    after(cheerDelay, {this, [] { SocialSound::instance().onPlaySe("goal"); }});
}

void StartMain::say(const QString& line, ChatterCharacter::Mood mood)
{
    addChild(_secretary); // in front of the step
    _secretary->onSpeak(line, mood);
}
