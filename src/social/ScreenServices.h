// What every screen asks of the display as a whole: the loading indicator, fades, and dialogs.
#pragma once

#include "runtime/Clip.h"
#include "runtime/Clock.h"
#include "runtime/Picture.h"
#include "social/AlertBox.h"

#include <deque>

class ScreenServices : public Object {
public:
    // The indicator lies on top of the stage and takes every touch. It is seen only when the waiting gets long. Calls
    // do not nest: who asks for it while it is up takes it over. Each asker gets a number, by which it can be taken
    // down unless somebody has asked since.
    int startLoading();
    void stopLoading();
    void stopLoading(int asker);
    bool loading() const { return _loadingFlag; }
    int lastAsker() const { return _lastAsker; }

    void addOnStage(DisplayObject* object); // over everything but the indicator

    // The stage as it looks now, to lie over what comes in its place until nothing is loading any more.
    Ref<Picture> still() const;
    void layOver(const Ref<Picture>& still);
    void holdPicture() { layOver(still()); } // before the stage is cleared for the next scene

    void onFadeIn(DisplayObject* object, Handler<> onComplete);
    void onFadeOut(DisplayObject* object, Handler<> onComplete);

    // To black, `onComplete`, and back, `onComplete2`. Fades that overlap become one.
    void onFadeInOutBlack(Handler<> onComplete, Handler<> onComplete2);
    Ref<Clip> black; // covers the whole stage

    // Dialogs wait for each other. They lie above everything, the loading indicator too. One that waits already is not
    // shown twice.
    void alert(const Alert& alert);
    bool tells() const { return !_alerts.empty(); }
    void dropQuestions(); // all that lead on when they are answered. What the user is only told stays.

    // What lies under a dialog comes and goes softly. It takes every touch from the first moment, and none when it
    // goes.
    static void appear(DisplayObject* object);
    static void vanish(DisplayObject* object); // takes it off the display

private:
    void showLoading();
    void dissolve();
    void onBlack();
    void onBackFromBlack();
    void showNextAlert();
    void closeAlert();
    void brighten();
    void onAnswer(int button);

    Ref<Clip> _loading;
    bool _loadingFlag = false;
    int _lastAsker = 0;
    std::chrono::nanoseconds _waitingSince{}; // through loads that are one to the user
    std::chrono::nanoseconds _loadingEnd{-1h};
    Ref<Picture> _still;
    std::vector<Handler<>> _atBlack;
    std::vector<Handler<>> _afterBlack;
    std::deque<Alert> _alerts; // the first one is on show
    Ref<AlertBox> _alertBox;
    Weak<Picture> _lastBox; // while it fades
    Ref<Clip> _dimming;     // below it
};

// Walks through the clips in a clip: those directly in it, and those in them. What is no clip is passed over with all
// that it holds; the clip itself stays as it is.
void stopAll(Clip* clip);
void playAll(Clip* clip);
void deleteAll(Clip* clip); // takes them off, the deepest first
