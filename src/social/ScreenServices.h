// The loading indicator, fades and dialogs, which all screens share.
#pragma once

#include "runtime/Clip.h"
#include "runtime/Clock.h"
#include "runtime/Picture.h"
#include "social/AlertBox.h"

#include <deque>

class ScreenServices : public Object {
public:
    // The loading indicator covers the stage and blocks every touch. It becomes visible only after half a second. Calls
    // do not nest: a second startLoading takes the indicator over. Each call returns a number; stopLoading(number)
    // hides the indicator unless it has been taken over since.
    int startLoading();
    void stopLoading();
    void stopLoading(int indicator);
    bool loading() const { return _loadingFlag; }
    int lastIndicator() const { return _lastIndicator; }

    void addOnStage(DisplayObject* object); // above everything but the loading indicator

    // A picture of the stage as it looks now. It covers the next scene until nothing is loading any more.
    Ref<Picture> still() const;
    void layOver(const Ref<Picture>& still);
    void holdPicture() { layOver(still()); } // before the stage is cleared for the next scene

    void onFadeIn(DisplayObject* object, Handler<> onComplete);
    void onFadeOut(DisplayObject* object, Handler<> onComplete);

    // Fades to black, calls `onComplete`, fades back and calls `onComplete2`. Fades that overlap become one.
    void onFadeInOutBlack(Handler<> onComplete, Handler<> onComplete2);
    Ref<Clip> black; // covers the whole stage

    // Dialogs are queued, and shown above everything, the loading indicator too. An identical one in the queue is not
    // added again.
    void alert(const Alert& alert);
    bool tells() const { return !_alerts.empty(); }
    void dropQuestions(); // removes the dialogs with a callback; plain messages stay

    // Fade an object in or out, such as the dimming under a dialog. It takes touches from the first frame, but none
    // while it fades out.
    static void appear(DisplayObject* object);
    static void vanish(DisplayObject* object); // and takes it off the display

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
    int _lastIndicator = 0;
    std::chrono::nanoseconds _waitingSince{}; // counts on through loads in quick succession
    std::chrono::nanoseconds _loadingEnd{-1h};
    Ref<Picture> _still;
    std::vector<Handler<>> _atBlack;
    std::vector<Handler<>> _afterBlack;
    std::deque<Alert> _alerts; // the first one is shown
    Ref<AlertBox> _alertBox;
    Weak<Picture> _lastBox; // while it fades
    Ref<Clip> _dimming;     // below the dialog
};

// Apply to all clips within a clip, at any depth, but not to the clip itself. Children that are not clips are skipped
// with all that they contain.
void stopAll(Clip* clip);
void playAll(Clip* clip);
void deleteAll(Clip* clip); // removes them from their parents, the deepest first
