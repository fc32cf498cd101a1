// A page of the secretary's room: it reads, shows one of its levels at a time with the secretary's line for it, and may
// write a setting of the club.
//
//     EmblemPage() : SecretaryPage("readEmblemList") {}
//
//     void EmblemPage::openDetail() { showLevel(Detail, "よろしいでしょうか？", {this, &EmblemPage::showList}); }
//
// The levels are the drawing's parts "top", "list" and "detail", as far as it has them. A "countTxt" shows the reply's
// tickets.
#pragma once

#include "chara/ChatterCharacter.h"
#include "social/Screen.h"

class SecretaryPage : public Screen {
public:
    void init(ChatterCharacter* secretary, Handler<> onReady, Handler<> onReturn);

protected:
    enum Level { Top, List, Detail };

    explicit SecretaryPage(const char* readCommand) : _readCommand(readCommand) {}

    virtual void build() = 0; // from reply(), on the display
    const Value& reply() const { return _reply; }
    void readAgain();
    DisplayObject* secretary() const { return _secretary.get(); }

    void showLevel(Level level, const QString& line, Handler<> onReturn);
    void showLevel(Level level, const QString& line) { showLevel(level, line, _onReturn); } // back leaves the page

    // The write that ends the page: the user is told `news`, and is in the room's sub-menu then. After a refusal the
    // page stays as it is.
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
