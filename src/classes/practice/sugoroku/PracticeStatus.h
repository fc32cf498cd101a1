// The panel of one status on the practice board: its value, and a meter of the points towards the next step. A gain is
// counted into it frame by frame.
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

class PracticeStatus : public Clip {
public:
    static constexpr int pointsOfStep = 150;

    void init(const QString& kind);
    const QString& key() const { return _key; }

    // Raises the status and its points in PracticeConfig in step with the panel. `onComplete` runs a moment later.
    void countIn(int up, Handler<> onComplete);
    void onSkipStatusUp() { _skipped = true; } // counts the rest at once

private:
    void upStatus();
    void countOnce();
    void celebrateStep();
    void onCompleteSwell();
    void show();

    Part<> _iconBox{this, "iconBox"};
    Part<> _valueMc{this, "valueMc"};
    Part<TextField> _statusTxt{this, "valueMc.statusTxt"};
    Part<> _meter{this, "meter"};
    Part<> _friendMark{this, "friendMark"};

    QString _key;
    double _left = 0; // points to count
    int _framesOfStep = 0;
    bool _skipped = false;
    bool _celebrating = false; // the count waits
    Handler<> _onComplete;
};
