// The duel on a status or coach square: rock, scissors and paper against a card player or the coach. Its outcome and
// the streak of wins decide how many points the square's status gains.
#pragma once

#include "classes/common/host/LiftedParts.h"
#include "classes/practice/sugoroku/DuelGain.h"
#include "classes/practice/sugoroku/SquareEvent.h"

class PracticeStatusUp : public SquareEvent {
public:
    void init(const SquareStop& stop) override;

private:
    void showOffer();
    void showAvatar();
    void selectCardPlayer();
    void meetCoach();

    void onTapJankenBtn(Hand my);
    void countStreak();
    void takeGain();
    void showAccount(const GainFactors& factors, const DuelGain& gain, bool withFriend);

    void call(const QString& symbol);
    void showHands(Hand my, Hand op);
    void showOutcome();
    void executeStatusUp();
    void onGainArrived();
    void onCompleteStatusUp();

    SquareStop _stop;
    WinStreakRate _rates{};
    Outcome _outcome = Outcome::Draw;
    int _up = 0;
    Ref<Clip> _myHand, _opHand;
    Ref<Clip> _result; // shown after the hands

    LiftedParts _lifted{this};
    Part<> _backBox{this, "backBox"};
    Part<> _charaBox{this, "charaBox"};
    Part<> _titleBox{this, "titleBox"};
    Part<> _coachTag{this, "coachTag"};
    Part<> _cardBox{this, "cardBox"};
    Part<> _pictureBox{this, "cardBox.box"};
    Part<> _posBox{this, "cardBox.plate.posBox"};
    Part<> _flagBox{this, "cardBox.plate.flagBox"};
    Part<TextField> _nameTxt{this, "cardBox.plate.nameTxt"};
    Part<> _bubble{this, "bubble"};
    Part<TextField> _commentTxt{this, "bubble.txt"};
    Part<> _spinner{this, "spinner"};
    Part<> _vs{this, "vs"};
    Part<> _offer{this, "offer"};
    Part<TextField> _winsTxt{this, "offer.winsTxt"};
    Part<TextField> _rateWinTxt{this, "offer.rateWinTxt"};
    Part<TextField> _rateDrawTxt{this, "offer.rateDrawTxt"};
    Part<TextField> _rateLoseTxt{this, "offer.rateLoseTxt"};
    Part<> _hands{this, "hands"};
    Part<ButtonMotion> _gBtn{this, "hands.gBtn"};
    Part<ButtonMotion> _cBtn{this, "hands.cBtn"};
    Part<ButtonMotion> _pBtn{this, "hands.pBtn"};
    Part<> _leftBox{this, "leftBox"};
    Part<> _rightBox{this, "rightBox"};
    Part<> _callBox{this, "callBox"};
    Part<> _resultBox{this, "resultBox"};
    Part<> _gain{this, "gain"};
    Part<TextField> _gainTxt{this, "gain.txt"};
};
