// Everything that moves and shows the game: the clock, the display with its root, the finger, the symbols. One at a
// time; the program makes it at start, a test makes a new one for itself.
#pragma once

#include "runtime/Clock.h"
#include "runtime/Container.h"
#include "runtime/Library.h"
#include "runtime/Pointer.h"
#include "runtime/Tween.h"

class TextField;

constexpr int stageWidth = 1136;
constexpr int stageHeight = 640;

// Lets the user type into a field. The program opens an editor over it.
class Keyboard : public Object {
public:
    virtual void open(TextField* field) = 0;
    virtual void close() = 0;
};

class Runtime {
public:
    Runtime();
    ~Runtime();
    static Runtime& instance();

    // One thirtieth of a second: timers, tweens, playheads with their actions, then the callbacks of every frame.
    void runFrame();
    void run(Seconds time); // as many frames as fit

    // The stage as it is, `scale` pixels to a unit.
    void draw(QImage& image, double scale);
    QImage picture(double scale = 1);

    void watchFrames(DisplayObject* object);
    void playOnDisplay(Clip* clip);
    void openKeyboard(TextField* field);
    void closeKeyboard(const TextField* field); // none: whichever has it
    bool isTyping() const { return _typedInto.get(); }

    Clock clock;
    Tweens tweens;
    Pointer pointer;
    Library library;
    Ref<Container> stage;
    Ref<Container> overlay; // above the stage and apart from it: what the user must answer first
    Ref<Keyboard> keyboard; // none: typing comes from elsewhere
    QString fontFamily = "M PLUS 1";
    double displayScale = 1; // device pixels for a unit of the stage
    bool needsDrawing = true;

private:
    void runClips();
    void runFrameCallbacks();

    std::vector<Weak<DisplayObject>> _frameWatchers;
    std::vector<Weak<Clip>> _clips;
    size_t _clipsShown = 0; // those that came after the last frame show their first one before they move on
    Weak<TextField> _typedInto;
};
