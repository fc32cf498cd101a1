// The reward for a review in the store, once for each version: its button leads there, and who stays a while gets it.
#pragma once

#include "social/Screen.h"

class ReviewReward : public Object, public Screen::Outpost {
public:
    ReviewReward(Screen* screen, ButtonMotion* button) : Outpost(screen), _button(button) {}

    void init(); // shows the button while the reward is to be had
    void close() override;

private:
    void onTapReviewBtn();
    void goToStore();
    std::optional<qint64> endStay(); // gives the time at which it began
    void onActivated();
    void claim();
    void onSuccessClaim();

    const Ref<ButtonMotion> _button;
    std::optional<qint64> _preDate; // the device's time at which the user left for the store
};
