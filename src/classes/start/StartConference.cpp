#include "classes/start/StartConference.h"

#include "base/Lot.h"
#include "classes/common/library/DataPicture.h"
#include "info/StartInfo.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<StartConference> symbol("StartConference");

constexpr QSizeF emblemSize(140, 140);
constexpr Seconds tapDelay = 2s;
constexpr int shotFrame = 2;
constexpr int quietFrames = 10; // after a shot
constexpr int shotOdds = 30;    // afterwards, one frame in this many brings the next shot, at random

void StartConference::init()
{
    const StartInfo& player = StartInfo::instance();
    SocialSound::instance().onPlaySound("movie");
    _txt->setText(player.tname + "入団会見");
    _abox->showOff(player.look);
    showDataPicture(_ebox, player.embPath, emblemSize);
    _prompt->setVisible(false);
    _conference->atFrame(shotFrame, {this, [] { SocialSound::instance().onPlaySe("camera"); }});
    SocialInfo::instance().stage()->on(Event::Frame, {this, &StartConference::onFrame});
    after(tapDelay, {this, &StartConference::awaitTap});
}

void StartConference::onFrame()
{
    if (_framesSinceShot > quietFrames && drawLot(shotOdds) == 0) {
        _conference->gotoAndPlay(shotFrame);
        _framesSinceShot = 0;
    }
    ++_framesSinceShot;
}

void StartConference::awaitTap()
{
    _prompt->setVisible(true);
    SocialInfo::instance().stage()->on(Event::Tap, {this, &StartConference::logIn});
}

// Stops the cameras and the taps for good: the login covers the scene, and offers a retry itself if it fails.
void StartConference::logIn()
{
    endLife();
    SocialInfo::instance().screen().holdPicture();
    SocialInfo::instance().writeLogin();
}
