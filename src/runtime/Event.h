// An event that a display object can receive.
#pragma once

#include <QPointF>

class DisplayObject;

struct Event {
    enum Type {
        Press,   // a finger came down; like Move, Release and Tap, sent to the object hit, its parents and the stage
        Move,    // at most once a frame
        Release, // wherever the finger is by then
        Tap,     // press and release hit the same object, however far the finger moved in between
        Wheel,   // of a mouse; sent only to the innermost object under it that listens
        Frame,   // once a frame, even while the object is not on the display
        Added,   // the object came onto the display, alone or with a parent
        Removed, // the object left the display
        KeyboardOpened, // an input field took the keyboard
        KeyboardClosed,
        TextChanged, // the user changed an input field's text
        Activated,   // to the stage: the user has come back to the app
        Deactivated, // to the stage: the app was left, and may never run again
        Turned,      // to the stage: the user holds the device another way
    };

    Type type;
    DisplayObject* target = nullptr;  // the object hit, or the one that the event is about
    DisplayObject* current = nullptr; // the object whose handler runs
    QPointF position = {};            // of the finger on the stage
    QPointF way = {};                 // how far the wheel scrolls to the right and down
};
