// The coach's paid menus, each of which trains one status of the chosen type. The user can book up to two for the next
// board.
#pragma once

#include "social/Screen.h"

class PracticeStrengthen : public Screen {
public:
    void init(Handler<> onMoveSelectFriend, const Value& reply);

private:
    struct Menu {
        QString kind;
        Ref<Clip> check; // seen while the menu is marked

        bool marked() const { return check->visible(); }
    };

    Ref<Clip> makeMenu(const QString& kind, qint64 price);
    void toggle(Clip* check);
    void onTapNextBtn();

    Part<> _box{this, "box"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};

    Handler<> _onMoveSelectFriend;
    std::vector<Menu> _menus;
};
