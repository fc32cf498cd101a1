// The secretary greets a newcomer at the stadium's gate. After a moment, a tap anywhere goes on.
#pragma once

#include "chara/ChatterCharacter.h"
#include "social/Screen.h"

class StartOpening : public Screen {
public:
    void init(Handler<> nextPage);

private:
    void greet();
    void awaitTap();

    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<> _prompt{this, "prompt"};

    Handler<> _nextPage;
};
