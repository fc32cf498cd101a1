// The board on which one practice is played: five rolls of the die, and an event on every square reached.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/practice/sugoroku/BoardField.h"
#include "classes/practice/sugoroku/BoardPanels.h"
#include "classes/practice/sugoroku/Roulette.h"
#include "classes/practice/sugoroku/SquareEvent.h"

class PracticeSugoroku : public Screen {
public:
    // Takes the server's reply to the written gains, and the kinds that were practised.
    using OnFinish = Handler<const Value&, const QStringList&>;

    void init(Handler<> onReady, OnFinish onFinishPractice);
    void remove() override;

private:
    void onSuccessRead(const Value& reply);
    void config(const BoardSquares& squares);
    void beginPractice();
    void onCompleteLoad();
    void setRest(int rest);
    void playEffect(const char* name, QPointF place);

    void onPressField();
    void onTap();
    void onTapDiceBtn();
    void roll(std::optional<int> value);
    void onCompleteShakeDice(int value);
    void onPassStart();
    void onCompleteMove();

    void onStopGrid();
    void onStopGridStart();
    void onStopGridStatus(const QString& kindBase, bool coach);
    void openEvent(const QString& name, SquareStop stop = {});
    void onExecuteStatusUp(const QString& kind, int up, const Handler<>& callback);
    void onReturnSugoroku(int plus);
    void confirmRest();
    void showInEventLayer(Screen* screen);
    void closeEventLayer();
    void showDiceBtn(bool visible);

    void onTapCardBtn();
    void returnSugorokuFromUseCard();
    void closeCards();
    void useCardStep(int step);
    void useCardStatus(const QString& kind);

    Part<DisplayObject> _lawn{this, "lawn"}; // below the field: receives the touches for it
    Part<BoardField> _box{this, "box"};
    Part<> _titleBox{this, "titleBox"};
    Part<BoardPanels> _statusBox{this, "statusBox"};
    Part<ButtonMotion> _diceBtn{this, "diceBtn"};
    Part<Roulette> _dice{this, "diceBtn.mc"};
    Part<TextField> _restTxt{this, "diceBtn.restTxt"};
    Part<ButtonMotion> _cardBtn{this, "cardBtn"};
    Part<> _itemBox{this, "itemBox"};
    Part<> _treasureBox{this, "itemBox.treasureBox"};
    Part<> _movieBox{this, "movieBox"};
    Part<> _fever{this, "fever"};
    SubScreen _end{this};

    Handler<> _onReady;
    OnFinish _onFinishPractice;
    Value _reply;
    QStringList _kindAry;
    bool _waiting = false; // for the user to roll, or to use a card
    int _rest = 0;         // rolls
    bool _goRound = false; // the lap has been celebrated
    Ref<Screen> _movie;    // in the event layer
    Weak<PracticeStatus> _duelPanel;
};
