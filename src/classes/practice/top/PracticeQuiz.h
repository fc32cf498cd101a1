// A question with three answers. The right one is worth a present.
#pragma once

#include "chara/ChatterCharacter.h"
#include "social/Screen.h"

class PracticeQuiz : public Screen {
public:
    void init(const Value& quizData, Handler<> onClose);

private:
    void varyLook();
    void confirm(QChar letter, int answer);
    void send(int answer);
    void onSuccessAnswer(const Value& reply);

    Part<ChatterCharacter> _chara{this, "chara"};
    Part<> _back1{this, "chara.back1"};
    Part<> _back2{this, "chara.back2"};
    Part<> _reward{this, "reward"};
    Part<TextField> _rewardTxt{this, "reward.rewardTxt"};
    Parts<ButtonMotion> _answerBtns{this, "answerBtn"};
    Part<ButtonMotion> _okBtn{this, "okBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"}; // shown after an answer could not be sent
    Part<> _verdict{this, "verdict"};               // frame 1: right, frame 2: wrong
};
