#include "classes/common/abroad/AbroadResult.h"

static const SymbolClass<AbroadResult> symbol("AbroadResult");

static StatusSummary summaryWith(Value player, const Value& status)
{
    player.set("status", status);
    return getPlayerStatus(player);
}

void AbroadResult::init(const Value& goods, const Value& reply, Handler<> onReturn)
{
    _card->fields.showCard(goods);
    const StatusSummary before = summaryWith(reply["player"], reply["before_status"]);
    const StatusSummary after = summaryWith(reply["player"], reply["after_status"]);
    _statusMc->show(after);
    for (const Row& row : _rows) {
        row.beforeTxt->setText(before.*row.index);
        row.afterTxt->setText(after.*row.index);
        row.maxMark->setVisible(reply["is_max"].truth());
    }
    _returnBtn->onExecute(std::move(onReturn));
    _secretary->onSpeak("留学から帰国しました。\nチームに貢献できるようにがんばってね。");
}
