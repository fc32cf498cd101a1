// Leads from a known account into the running game: the login, what an earlier run has left open (a refill of the
// practice count, purchases, a practice's result), the players' pictures, and the tutorial where it is due.
#pragma once

#include "classes/common/practice/UnsentPractice.h"
#include "classes/main/AvatarWarmUp.h"
#include "classes/main/FrameClock.h"
#include "classes/main/Tutorial.h"

class GameStart : public Container {
public:
    // `onReady` runs when the game can begin, `onRefused` when the login fails and the user goes back to the title.
    GameStart(const Ref<FrameClock>& clock, Handler<> onReady, Handler<> onRefused);

    // The server's clock when the app was last left: the practice count has grown since then.
    void setPreLoginTime(qint64 time) { _preLoginTime = time; }

    void writeLogin();
    void remove(); // at any step

private:
    void onSuccessWriteLogin(const Value& reply);
    void onFaultWriteLogin();
    void onEndWriteLogin();
    void countAbsence();
    void creditPurchases(const Value& products);
    void offerPractice();
    void onCompleteLoadAllAvatar();
    void showTutorial();
    void startGame();
    void clearDisplay();

    const Ref<FrameClock> _clock;
    const Handler<> _onReady;
    const Handler<> _onRefused;
    qint64 _preLoginTime = 0;
    const Ref<UnsentPractice> _practice = make<UnsentPractice>();
    Ref<AvatarWarmUp> _warmUp; // may go on during the game
    Ref<Clip> _failure;
};
