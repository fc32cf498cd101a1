// A figure that talks: types what it says into its text field, its mouth moving, faster after a tap. Once it can't be
// seen any more, its whole line stands there, and it is silent.
//
//     secretary->onSpeak(u"お帰りなさい。"_qs);
//
// Where every word matters, however many there are, the text lies in a ScrollBox `speech`. A figure whose lines are of
// several moods has a pose for each: onSpeak("おめでとう！", ChatterCharacter::Glad).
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

    // Only a figure on the display speaks. Something it is still saying is cut off.
    void onSpeak(const QString& str, Mood mood = Usual);
    QString said() const; // so far

    static void onStageCovered(); // by another screen: all that speak below it are done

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
