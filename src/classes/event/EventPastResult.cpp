#include "classes/event/EventPastResult.h"

#include "classes/common/library/Amount.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<EventPastResult> symbol("EventPastResult");

void EventPastResult::init(
    Handler<> onReady, Handler<> onReturn, Handler<const Value&> onTapPastDetailBtn, Handler<> onEmpty)
{
    _onTapPastDetailBtn = std::move(onTapPastDetailBtn);
    _onEmpty = std::move(onEmpty);
    ReadingPage::init(std::move(onReady), std::move(onReturn));
}

void EventPastResult::build(const Value& reply)
{
    _rateTxt->setText(reply["hit_rate"].text() + "%");
    const Value rounds = reply["list"].packed();
    const bool isEmpty = rounds.size() == 0;
    _emptyMark->setVisible(isEmpty);
    if (isEmpty)
        _onEmpty();
    for (int i = 0; i < _rows.size(); ++i) {
        const Value& round = rounds[i];
        _rows[i]->setVisible(!round.isNothing());
        if (!round.isNothing())
            showRound(*_rows[i], round);
    }
}

void EventPastResult::showRound(const Clip& row, const Value& round)
{
    const QString number = round["num"].text();
    TextField& title = row.part<TextField>("titleTxt");
    title.setText(QString("第%1回大会結果").arg(number));
    title.setColor(Qt::yellow, 1, 1 + int(number.size()));
    showAmount(&row.part<TextField>("countTxt"), round["hit_count"].integer(), "人", Qt::white);
    row.part<TextField>("dateTxt").setText(DateUtil::getMD(round["date"].text()));
    row.part<ButtonMotion>("detailBtn").onExecute({this, [this, bid = round["bid"]] { _onTapPastDetailBtn(bid); }});
}
