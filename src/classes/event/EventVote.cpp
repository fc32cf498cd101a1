#include "classes/event/EventVote.h"

#include "classes/event/EventVoteResult.h"
#include "classes/event/EventVoteState.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<EventVote> symbol("EventVote");

namespace {

enum Status { NotHeld = 0, Open = 1, Closed = 2, Decided = 3 };

} // namespace

void EventVote::init(Handler<> onReady, Handler<> onMovePastResult, std::optional<Value> bid, Handler<> onFault)
{
    _onReady = std::move(onReady);
    _bid = std::move(bid);
    _pastResultBtn->setVisible(!_bid);
    _returnBtn->setVisible(_bid.has_value());
    _pastResultBtn->onExecute(onMovePastResult);
    _returnBtn->onExecute(std::move(onMovePastResult));
    read(std::move(onFault));
}

void EventVote::read(Handler<> onFault)
{
    Value args = Value::record();
    if (_bid)
        args.set("bid", *_bid);
    callLoading("readCalcioInfo", args, {this, &EventVote::onSuccessRead}, std::move(onFault));
}

void EventVote::onSuccessRead(const Value& reply)
{
    const qint64 status = reply["status"].integer();
    _onReady();
    _matches.close();
    _board->setVisible(status != NotHeld);
    if (status == NotHeld)
        return tell("現在カルチョは開催されておりません。", {this, returnToGround});

    _prizeTxt->setText(reply["prize"]);
    _limitTxt->setText(DateUtil::getDHM(reply["limit_date"].text()));
    _countTxt->setText(status == Open ? "1" : "0");
    if (status == Open)
        _matches.show<EventVoteState>().init(reply, {this, &EventVote::onCompleteVote});
    else if (status == Closed || status == Decided)
        _matches.show<EventVoteResult>().init(reply);
}

// Closes the form at once: it must not be used twice, and the new read may fail.
void EventVote::onCompleteVote()
{
    _matches.close();
    _countTxt->setText("0");
    read();
}
