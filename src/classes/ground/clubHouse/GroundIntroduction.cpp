#include "classes/ground/clubHouse/GroundIntroduction.h"

#include "runtime/Runtime.h"

static const SymbolClass<GroundIntroduction> symbol("GroundIntroduction");

void GroundIntroduction::init(const QString& introduction, bool canChange)
{
    _saved = _text = introduction;
    _noIntroductionMc->setVisible(introduction.isEmpty());
    _changeTeamMsgBtn->setVisible(canChange);
    _changeTeamMsgBtn->onExecute({this, &GroundIntroduction::onTapChangeTeamMsgBtn});
    _endBtn->setVisible(false);
    _endBtn->on(Event::Tap, {this, [this] { Runtime::instance().closeKeyboard(_secretary->txt); }});
    _secretary->txt->on(Event::KeyboardClosed, {this, &GroundIntroduction::onCloseKeyboard});
    _secretary->onSpeak(introduction);
}

void GroundIntroduction::showWhole()
{
    _secretary->onSpeak({});
    _secretary->txt->setText(_text);
    _noIntroductionMc->setVisible(_text.isEmpty());
}

void GroundIntroduction::onTapChangeTeamMsgBtn()
{
    ButtonMotion::dropPendingActions();
    showWhole();

    _lifted.lift(create("Filter"));
    _lifted.lift(_bubble);
    _lifted.lift(_secretary->txt);
    _lifted.lift(_endBtn);
    _endBtn->setVisible(true);
    _secretary->txt->setInput(true);
    _secretary->txt->openKeyboard();
}

// Waits for the next frame: the keyboard also closes while the display is torn down, and no question may follow then.
void GroundIntroduction::onCloseKeyboard()
{
    after(0s, {this, &GroundIntroduction::endEditing});
}

void GroundIntroduction::endEditing()
{
    _secretary->txt->setInput(false);
    _lifted.close();
    _endBtn->setVisible(false);
    _text = _secretary->txt->text();
    _noIntroductionMc->setVisible(_text.isEmpty());
    ask("チーム紹介文を変更しますか？", {this, &GroundIntroduction::write}, {this, &GroundIntroduction::discard});
}

void GroundIntroduction::discard()
{
    _text = _saved;
    showWhole();
}

void GroundIntroduction::write()
{
    callKeeping("writeChangeTeamIntroMessage", {{"msg", _text}}, {this, &GroundIntroduction::onSuccessWrite},
        {this, &GroundIntroduction::readSaved});
}

void GroundIntroduction::onSuccessWrite()
{
    _saved = _text;
    tell("チーム紹介文を変更しました。");
}

void GroundIntroduction::readSaved()
{
    call("readClubHouseInfo", {}, {this, [this](const Value& reply) { _saved = reply["team"]["intro_msg"].text(); }});
}
