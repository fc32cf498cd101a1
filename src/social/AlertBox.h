// The dialog in which the game tells or asks something: a title, a message, one or two buttons.
#pragma once

#include "button/ButtonMotion.h"
#include "qn/ui/ScrollBox.h"

struct AlertButton {
    QString text; // empty: there is no such button
    Handler<> callback;

    friend bool operator==(const AlertButton&, const AlertButton&) = default;
};

struct Alert {
    QString title;
    QString message;
    AlertButton button1;
    AlertButton button2;
    bool forGood = false;   // what it asks about can't be undone
    bool byThought = false; // whoever taps on and on must not agree by that: it comes up beside his finger

    friend bool operator==(const Alert&, const Alert&) = default;
};

// As ask(), where the answer can't be taken back: はい is red.
void askForGood(const QString& question, Handler<> onYes);

class AlertBox : public Clip {
public:
    void show(const Alert& alert, const Handler<int>& onAnswer); // 1 or 2

    // As a tap on the gold button does, or on the other, where there is one. Only a tap agrees to what is for good, or
    // wants thought.
    void answer(bool agrees);

private:
    void layOut(bool besideFinger); // around the texts
    void grow();                    // to its size, while it can be answered already

    bool _wantsTap = false;

    Part<> _panel{this, "panel"};
    Part<> _badge{this, "badge"};
    Part<> _titleBar{this, "titleBar"};
    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<> _message{this, "message"};
    Part<ScrollBox> _messageBox{this, "message.box"};
    Part<TextField> _messageTxt{this, "message.box.messageTxt"};
    Part<ButtonMotion> _button1{this, "button1"};
    Part<ButtonMotion> _button2{this, "button2"};
};
