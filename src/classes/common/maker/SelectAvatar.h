// The avatar maker: a new player gets a look and a name, in the locker room.
//
//     _step.open<SelectAvatar>().init(_player, {.onReady = _step.ready(),
//         .onShown = {this, [this] { say(SelectAvatar::advice); }},
//         .onNext = {this, &StartMain::showPicker}});
//
// It fills the stage. The host lays a "MakerSecretary" at (808, 354) over it; the lower left corner is free for a way
// back.
#pragma once

#include "classes/common/fashion/FashionPicker.h"
#include "classes/common/maker/MakerPreview.h"
#include "info/NewPlayer.h"
#include "social/Screen.h"

class SelectAvatar : public Screen {
public:
    static constexpr const char* advice // of the secretary
        = "名前とあなたの分身となるアバターを決定してね！\n名前の変更はできないけど、アバター変更は後でもできるよ。";

    struct Setup {
        Handler<> onReady; // it can be put on the display: with its catalogue, or with the offer to ask for it again
        Handler<> onShown; // the first preview is drawn, and the loading indicator is down
        Handler<> onNext;  // the player has all but a position
        bool picksAtOnce = false; // else a list that has just opened pauses as it does after a pick
    };

    // The player must outlive the screen. One that has been made already is where it begins.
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
