#include "classes/cup/champ/CupChampTop.h"

#include "classes/common/library/EnabledLook.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<CupChampTop> symbol("CupChampTop");

constexpr const char* partBtns[] = {"apartBtn", "bpartBtn", "cpartBtn", "dpartBtn"};

void CupChampTop::init(const Host& host, Handler<int> movePartScene, Handler<> moveRecordScene)
{
    _movePartScene = std::move(movePartScene);
    _resultListBtn->onExecute({this, &CupChampTop::onTapResultListBtn});
    _recordBtn->onExecute(std::move(moveRecordScene));
    read(host, "readChampionsCupTop");
}

void CupChampTop::build(const Value& reply)
{
    const Value ties = reply["semi_finals"].packed();
    for (int i = 0; i < _semiFinals.size(); ++i)
        _semiFinals[i]->show(ties[i], *this);
    showEnabled(*_resultListBtn, std::ranges::any_of(ties, hasScore));

    _final = reply["final"].packed()[0][0];
    _dateTxt->setText(DateUtil::getDHM(_final["date"].text()));
    _waitTxt->setVisible(!isDrawn(_final));
    _hiddenMark->setVisible(isFinished(_final));
    _score1Txt->setText({});
    _score2Txt->setText({});
    offerMatch(*this, "", _final, _final, {this, &CupChampTop::revealFinal});
    showParts(reply["join_part"]);
}

void CupChampTop::showParts(const Value& joined)
{
    for (int i = 0; i < std::ssize(partBtns); ++i) {
        ButtonMotion& button = part<ButtonMotion>(partBtns[i]);
        button.txt->setText(partName(i));
        button.part("join").setVisible(joined.isNumeric() && joined.integer() == i);
        button.onExecute({this, [=, this] { _movePartScene(i); }});
    }
}

void CupChampTop::revealFinal()
{
    _hiddenMark->setVisible(false);
    _score1Txt->setText(_final["team1"]["goal"]);
    _score2Txt->setText(_final["team2"]["goal"]);
}

void CupChampTop::onTapResultListBtn()
{
    for (const auto& tie : _semiFinals)
        tie->reveal();
    if (isFinished(_final))
        revealFinal();
}
