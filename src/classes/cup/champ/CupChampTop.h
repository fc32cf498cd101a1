// The last rounds of the champions cup, its semi-finals and final, and the buttons to its four parts and its record.
#pragma once

#include "classes/cup/champ/CupChampTournament.h"

class CupChampTop : public CupChampPage {
public:
    void init(const Host& host, Handler<int> movePartScene, Handler<> moveRecordScene);

private:
    void build(const Value& reply) override;
    void showParts(const Value& joined);
    void revealFinal();
    void onTapResultListBtn();

    Parts<CupChampTournament> _semiFinals{this, "list"};
    Part<TextField> _dateTxt{this, "dateTxt"};
    Part<TextField> _waitTxt{this, "waitTxt"};
    Part<TextField> _score1Txt{this, "score1Txt"};
    Part<TextField> _score2Txt{this, "score2Txt"};
    Part<> _hiddenMark{this, "hiddenMark"};
    Part<ButtonMotion> _resultListBtn{this, "resultListBtn"};
    Part<ButtonMotion> _recordBtn{this, "recordBtn"};

    Handler<int> _movePartScene;
    Value _final;
};
