// The coach's menus for the statuses of the chosen type. Up to two can be booked for the next board.
#pragma once

#include "social/Screen.h"

#include <QStringList>

class Value;

class PracticeStrengthen : public Screen {
public:
    // Levels and prices go by status keys.
    void init(Handler<> onMoveSelectFriend, const QStringList& kinds, const Value& levels, const Value& prices);

private:
    struct Menu {
        QString kind;
        Ref<Clip> check; // seen while the menu is marked

        bool marked() const { return check->visible(); }
    };

    Ref<Clip> makeMenu(const QString& kind, const Value& level, qint64 price);
    void toggle(Clip* check);
    void onTapNextBtn();

    Part<> _box{this, "box"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};

    Handler<> _onMoveSelectFriend;
    std::vector<Menu> _menus;
};
