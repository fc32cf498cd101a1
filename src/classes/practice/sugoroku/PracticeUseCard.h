// The user's practice cards, over the board. A step card fixes the next roll, a status card brings the coach onto every
// square.
#pragma once

#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class PracticeUseCard : public Screen {
public:
    void init(Handler<> onReturn, Handler<const QString&> useCardStatus, Handler<int> useCardStep,
        const QStringList& kindAry);

private:
    void makeEntry(int i, Container* page);
    void loadImage(int i, const Handler<>& next);
    void onTapCard(int i);
    void use(const Value& card);
    bool isUsable(const Value& card) const;
    void onTapCloseBtn();

    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<> _onReturn;
    Handler<const QString&> _useCardStatus;
    Handler<int> _useCardStep;
    QStringList _kindAry;
    Value _cards;
};
