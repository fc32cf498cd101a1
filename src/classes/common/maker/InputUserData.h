// The position picker: the user chooses a new player's position on the tactics board, CFW at first.
//
//     _step.show<InputUserData>().init(
//         _player, {.onNext = {this, &StartMain::showClubs}, .onRemake = {this, &StartMain::showMaker}});
//
// It fills the stage, and leaves the same space as the avatar maker for the secretary and a return button.
#pragma once

#include "classes/common/maker/MakerPreview.h"
#include "info/NewPlayer.h"
#include "social/Screen.h"

class InputUserData : public Screen {
public:
    static constexpr const char* advice = "次にあなたのなりたいポジションを選択してね！"; // spoken by the secretary

    struct Setup {
        Handler<> onNext;
        Handler<> onRemake; // back to the maker: the name can't be changed later
        QString nextCaption = "つぎへ";
    };

    void init(NewPlayer& player, const Setup& setup); // the player must outlive the screen

private:
    ButtonMotion& buttonOf(int position) const;
    void choose(int position);
    void onTapPosBtn(int position);

    Part<MakerPreview> _avatarBox{this, "avatarBox"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<> _posBox{this, "posBox"};
    Part<> _circle{this, "circle"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};
    Part<TextField> _nextTxt{this, "nextBtn.txt"};
    Part<ButtonMotion> _remakeBtn{this, "remakeBtn"};

    NewPlayer* _player = nullptr;
};
