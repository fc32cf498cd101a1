// Base of the screens that send one read when they open, and show its reply.
//
//     SkillBook() : ReadingPage("readAllSkillList") {}
//     void build(const Value& reply) override;
//
//     _page.open<SkillBook>().init(_page.ready(), _page.back());
#pragma once

#include "social/Screen.h"

class ReadingPage : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

protected:
    explicit ReadingPage(const char* command, const char* returnButton = "returnBtn")
        : _returnBtn(this, returnButton),
          _command(command)
    {
    }

    virtual void build(const Value& reply) = 0; // called when the page is on the display
    void readAgain();

private:
    void onSuccessRead(const Value& reply);

    Part<ButtonMotion> _returnBtn;

    const char* const _command;
    Handler<> _onReady;
};
