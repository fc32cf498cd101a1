// The reward for a review in the store, once for each version. The button opens the store, and a user who stays there
// for a while gets the reward.
#pragma once

#include "social/Screen.h"

class ReviewReward : public Object, public Screen::Outpost {
public:
    ReviewReward(Screen* screen, ButtonMotion* button) : Outpost(screen), _button(button) {}

    void init(); // shows the button while the reward is available
    void close() override;

private:
    void onTapReviewBtn();
    void goToStore();
    std::optional<qint64> endStay(); // returns the time at which the stay began
    void onActivated();
    void claim();
    void onSuccessClaim();

    const Ref<ButtonMotion> _button;
    std::optional<qint64> _preDate; // the device's time at which the user left for the store
};
