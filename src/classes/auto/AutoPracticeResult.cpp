#include "classes/auto/AutoPracticeResult.h"

#include "classes/auto/AutoPracticeResultItems.h"

static const SymbolClass<AutoPracticeResult> symbol("AutoPracticeResult");

void AutoPracticeResult::init(const Value& result, bool isTicket, Handler<> onReturn)
{
    _items = result["items"].packed();
    _card->show(result, !isTicket);
    _changes->show(
        kindsIn(result["practice_list"]), result["before_status"], result["after_status"], result["is_max"].truth());
    _statusMc->showNumbers(getPlayerStatus(result, int(result["player"]["position"].integer())));
    _okBtn->setVisible(isTicket);
    _okBtn->onExecute({this, &AutoPracticeResult::onTapOkBtn});
    _returnBtn->setVisible(!isTicket);
    _returnBtn->onExecute(std::move(onReturn));
}

void AutoPracticeResult::onTapOkBtn()
{
    _board->setVisible(false);
    _okBtn->setVisible(false);
    _returnBtn->setVisible(true);
    const Ref<AutoPracticeResultItems> items = create<AutoPracticeResultItems>();
    addChild(items);
    items->init(_items);
}
