// What a board has brought: the statuses before and after it, the money and the gifts.
#pragma once

#include "button/ButtonMotion.h"
#include "chara/ChatterCharacter.h"
#include "social/Screen.h"
#include "social/StatusPanel.h"

#include <QStringList>

class PracticeResultScene : public Screen {
public:
    // With the reply to the board's result, which OK hands back, and the board's kinds.
    void init(const Value& result, const QStringList& kindAry, Handler<const Value&> onReturn);
    void remove() override;

private:
    // A number that runs up when the screen has come.
    struct Count {
        Ref<TextField> txt;
        qint64 from, to;
    };

    Ref<Clip> makeStatusValue(const QString& kind, const Value& status);
    void showGifts();
    void count(TextField* txt, qint64 from, qint64 to);
    void countUp();
    void onTapOkBtn();

    Value _result;
    Handler<const Value&> _onReturn;
    std::vector<Count> _counts;
    int _counted = 0; // frames

    Part<> _statusBox{this, "statusBox"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Part<TextField> _moneyTxt{this, "moneyTxt"};
    Part<TextField> _zenyTxt{this, "zenyTxt"};
    Parts<> _boxes{this, "box"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<ButtonMotion> _okBtn{this, "okBtn"};
};
