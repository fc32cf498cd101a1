#include "classes/common/player/PlayerChoice.h"

#include "base/Position.h"
#include "qn/util/Rates.h"
#include "social/PlayerStatus.h"

#include <numeric>

static const SymbolClass<PlayerChoice> symbol("PlayerChoice");

namespace {

// The position of each tab: the formation's slots from the last to the first, or all positions if there are no slots.
std::vector<int> positionsOfTabs(const Value& slots)
{
    std::vector<int> positions;
    for (const Value& position : slots)
        positions.insert(positions.begin(), int(position.integer()));
    if (slots.isNothing()) {
        positions.resize(positionCount);
        std::iota(positions.begin(), positions.end(), 0);
    }
    return positions;
}

void showRecord(const Clip& page, const Value& player)
{
    const auto show = [&](const QString& field, const Value& text) { page.part<TextField>(field).setText(text); };
    const Value& result = player["result"];
    const qint64 games = result["game_count"].integer();
    show("gameTxt", games);
    show("winTxt", result["win"].integer());
    show("loseTxt", result["lost"].integer());
    show("drawTxt", result["draw"].integer());
    show("perTxt", percentText(result["win"].integer(), games));
    for (const QString key : {"goal", "assist", "pass", "cut"})
        show(key + "Txt", averageText(result[key].number(), games, 2));
    show("evalTxt", averageText(result["eval"].number(), games, 1));
    show("fitTxt", player["fit"]);
}

} // namespace

void PlayerChoice::init(const PlayerChoiceMode& mode, Handler<> onReady, Handler<> onReturn)
{
    _mode = mode;
    _onReady = std::move(onReady);
    _titleTxt->setText(mode.title);
    _returnBtn->onExecute(std::move(onReturn));
    call(mode.readCommand, mode.readArgs, {this, &PlayerChoice::onSuccessRead});
}

void PlayerChoice::onSuccessRead(const Value& reply)
{
    _positions = positionsOfTabs(reply["positions"]);
    _players = Value::list();
    for (Value player : reply["players"]) {
        if (_mode.countsEquipment)
            player.set("status", addItemStatus(player));
        _players.append(player);
    }
    _tabs->setPositions(_positions);
    _tabs->init({this, &PlayerChoice::onTapTab}, _mode.tab, _mode.selectedTab);
    _decideBtn->on(Event::Tap, {this, &PlayerChoice::onTapDecideBtn});
    showTab(_mode.tab);
    _onReady();
}

void PlayerChoice::onTapTab(int tab)
{
    _mode.onTab(tab);
    showTab(tab);
}

void PlayerChoice::showTab(int tab)
{
    Value players = Value::list();
    for (const Value& player : _players) {
        if (tab < std::ssize(_positions) && player["position"].integer() == _positions[size_t(tab)])
            players.append(player);
    }
    _pager->init(
        {.players = players, .panel = "PlayerChoicePage", .perPage = 1, .onMake = {this, &PlayerChoice::fillPage}});
    _decideBtn->setVisible(!_pager->isEmpty());
}

void PlayerChoice::fillPage(PlayerPanel* page, const Value& player)
{
    page->part<TextField>("bareTxt").setVisible(!_mode.countsEquipment);
    showRecord(*page, player);
}

void PlayerChoice::onTapDecideBtn()
{
    _mode.onDecide(_pager->firstOnShow(), int(std::ssize(_positions)) - 1 - _tabs->selected());
}
