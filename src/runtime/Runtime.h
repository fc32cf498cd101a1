// Runs and draws the game: clock, display tree, pointer and symbols. There is one at a time; the program creates it at
// startup, each test creates its own.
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

    // Runs one thirtieth of a second: the last move of the finger, timers, tweens, playheads with their actions, then
    // the callbacks of Event::Frame.
    void runFrame();
    void run(Seconds time); // as many frames as fit

    // Draws the stage as it is now, `scale` pixels to a unit.
    void draw(QImage& image, double scale);
    QImage picture(double scale = 1);

    void watchFrames(DisplayObject* object);
    void playOnDisplay(Clip* clip);
    void openKeyboard(TextField* field);
    void closeKeyboard(const TextField* field); // none: whichever field has the keyboard
    bool isTyping() const { return _typedInto.get(); }

    Clock clock;
    Tweens tweens;
    Pointer pointer;
    Library library;
    Ref<Container> stage;
    Ref<Container> overlay; // above the stage and apart from it, for what the user must answer first
    Ref<Keyboard> keyboard; // null: no editor opens, and text comes through TextField::type
    QString fontFamily = "M PLUS 1";
    double displayScale = 1; // device pixels for a unit of the stage
    bool needsDrawing = true;

private:
    void runClips();
    void runFrameCallbacks();

    std::vector<Weak<DisplayObject>> _frameWatchers;
    std::vector<Weak<Clip>> _clips;
    size_t _clipsShown = 0; // clips added later show their first frame before they move on
    Weak<TextField> _typedInto;
};
