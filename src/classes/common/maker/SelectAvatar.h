// The avatar maker: the user gives a new player a look and a name.
//
//     _step.open<SelectAvatar>().init(_player, {.onReady = _step.ready(),
//         .onShown = {this, [this] { say(SelectAvatar::advice); }},
//         .onNext = {this, &StartMain::showPicker}});
//
// It fills the stage. The host puts a "MakerSecretary" over it at (808, 354); the lower left corner is free for a
// return button.
#pragma once

#include "classes/common/fashion/FashionPicker.h"
#include "classes/common/maker/MakerPreview.h"
#include "info/NewPlayer.h"
#include "social/Screen.h"

class SelectAvatar : public Screen {
public:
    static constexpr const char* advice // spoken by the secretary
        = "名前とあなたの分身となるアバターを決定してね！\n名前の変更はできないけど、アバター変更は後でもできるよ。";

    struct Setup {
        Handler<> onReady;        // the screen can be shown: with its catalogue, or with a button to retry the read
        Handler<> onShown;        // the first preview is shown, and the loading indicator is hidden
        Handler<> onNext;         // the player has all but a position
        bool picksAtOnce = false; // false: a list opens with the pause that follows every pick
    };

    // The player must outlive the screen, which starts with the look and the name that they already have.
    void init(NewPlayer& player, Setup setup);

private:
    void read();
    void onSuccessRead(const Value& reply);
    void onFaultRead();
    void onCompleteFirstPreview();

    void dress();
    void showHint() { _hint->setVisible(_unameTxt->text().isEmpty()); }
    void showGender();
    void onTapGenderBtn(int gender);
    const Value& listOf(const QString& key) const;
    void wear(const QString& key, Value item);

    void openList(const QString& key);
    void onPick(const QString& key, const Value& item);
    void onTapNextBtn();

    Part<MakerPreview> _avatarBox{this, "avatarBox"};
    Part<> _controls{this, "controls"};
    Part<TextField> _unameTxt{this, "controls.unameTxt"};
    Part<TextField> _hint{this, "controls.hint"}; // in the empty field
    Part<ButtonMotion> _maleBtn{this, "controls.maleBtn"};
    Part<ButtonMotion> _femaleBtn{this, "controls.femaleBtn"};
    Part<> _man{this, "controls.man"};
    Part<> _woman{this, "controls.woman"};
    Part<ButtonMotion> _nextBtn{this, "controls.nextBtn"};
    Part<FashionPicker> _picker{this, "controls.picker"};
    Part<> _failure{this, "failure"};
    Part<ButtonMotion> _retryBtn{this, "failure.retryBtn"};

    NewPlayer* _player = nullptr;
    Setup _setup;
    Value _catalogue;
};
