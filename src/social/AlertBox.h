// The dialog for messages and questions: a title, a text, one or two buttons.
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
    bool forGood = false;   // the change can't be undone: はい is red
    bool byThought = false; // opens beside the user's finger, so that a repeated tap does not agree by accident

    friend bool operator==(const Alert&, const Alert&) = default;
};

// Like ask(), for a change that can't be undone: はい is red.
void askForGood(const QString& question, Handler<> onYes);

class AlertBox : public Clip {
public:
    void show(const Alert& alert, const Handler<int>& onAnswer); // 1 or 2

    // Presses a button from the keyboard: the gold one if `agrees`, otherwise the other. A dialog with `forGood` or
    // `byThought` can only be agreed to by a tap.
    void answer(bool agrees);

private:
    void layOut(bool besideFinger); // fits the panel to the texts
    void grow();                    // animates the opening; the buttons work meanwhile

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
