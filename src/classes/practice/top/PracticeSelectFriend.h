// The user's friends, one of whom can join the practice. Each gives a bonus on three statuses.
#pragma once

#include "chara/Avatar.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class PracticeSelectFriend : public Screen {
public:
    void init(Handler<> onReady, Handler<> onStartPractice);

private:
    struct Entry {
        Value player;
        QStringList strongKinds;
        Ref<Avatar> avatar = make<Avatar>();
    };

    void onSuccessRead(const Value& reply);
    void makeEntry(int i, Container* page);
    void loadAvatar(int i, const Handler<>& next);
    void choose(int i, Clip* check);
    void onTapStartBtn();

    Part<ButtonMotion> _startBtn{this, "startBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<> _onReady;
    Handler<> _onStartPractice;
    std::vector<Entry> _entries;
    const Entry* _chosen = nullptr;
    Ref<Clip> _check; // of the chosen one
};
