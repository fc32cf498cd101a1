// A page of the secretary's room. It reads its data and shows one of its levels at a time, with a line that the
// secretary says. It may change a setting of the club.
//
//     EmblemPage() : SecretaryPage("readEmblemList") {}
//
//     void EmblemPage::openDetail() { showLevel(Detail, "よろしいでしょうか？", {this, &EmblemPage::showList}); }
//
// The levels are the parts "top", "list" and "detail" of the drawing, which may lack some. A part "countTxt" shows the
// number of tickets in the reply.
#pragma once

#include "chara/ChatterCharacter.h"
#include "social/Screen.h"

class SecretaryPage : public Screen {
public:
    void init(ChatterCharacter* secretary, Handler<> onReady, Handler<> onReturn);

protected:
    enum Level { Top, List, Detail };

    explicit SecretaryPage(const char* readCommand) : _readCommand(readCommand) {}

    virtual void build() = 0; // fills the page from reply(), once it is on the display
    const Value& reply() const { return _reply; }
    void readAgain();
    DisplayObject* secretary() const { return _secretary.get(); }

    void showLevel(Level level, const QString& line, Handler<> onReturn);
    // Without `onReturn`, the menu bar's return button leaves the page.
    void showLevel(Level level, const QString& line) { showLevel(level, line, _onReturn); }

    // Sends a command that ends the page: when it succeeds, a dialog shows `news`, and then the user is back in the
    // sub-menu. After a refusal the page stays as it is.
    void change(const QString& command, const Value& args, const QString& news, Handler<> onChanged = {});

private:
    void onSuccessRead(const Value& reply);
    void finish();

    const QString _readCommand;
    Weak<ChatterCharacter> _secretary;
    Handler<> _onReady;
    Handler<> _onReturn;
    Handler<> _onChanged;
    Value _reply;
};
