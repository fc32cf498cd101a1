// A figure that talks: it types its line into its text field while its mouth moves, faster after a tap. When the figure
// is hidden, the rest of the line appears at once and the sound stops.
//
//     secretary->onSpeak("お帰りなさい。");
//
// If the text may be long and no word may be lost, the text field lies in a ScrollBox `speech`. A figure with several
// moods has a pose for each: onSpeak("おめでとう！", ChatterCharacter::Glad).
#pragma once

#include "runtime/Clip.h"
#include "runtime/Clock.h"
#include "runtime/TextField.h"

class ChatterCharacter : public Clip {
public:
    ChatterCharacter();

    const Part<TextField> txt{this, find("speech") ? "speech.txt" : "txt"};
    const Part<> mouth{this, "mouth"};

    enum Mood { Usual = 1, Glad, Sorry }; // frames of its drawing

    // Only a figure on the display speaks. A new line cuts off the one before.
    void onSpeak(const QString& str, Mood mood = Usual);
    QString said() const; // what it has said so far

    static void onStageCovered(); // another screen covers the stage: all figures finish their lines at once

protected:
    void leaveDisplay() override;

private:
    void timerSpeak();
    void updateSpeak();
    void sayRest();
    void showSaid();
    void completeSpeak();
    bool isHidden() const;
    void onTapStage();

    static inline std::vector<Weak<ChatterCharacter>> _speaking;

    QString _speech;
    qsizetype _typed = 0;
    int _ticks = 0;
    bool _fast = false;
    std::chrono::nanoseconds _start{0};
    Ref<Timer> _speakTimer; // while it speaks
};
