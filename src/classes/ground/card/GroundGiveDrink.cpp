#include "classes/ground/card/GroundGiveDrink.h"

#include "base/Trace.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/LibraryPicture.h"

#include <algorithm>

static const SymbolClass<GroundGiveDrink> symbol("GroundGiveDrink");

namespace {

constexpr int perRow = 2;
constexpr double rowPitch = 104;
constexpr QSizeF pictureSize(64, 53);

// Null for a drink that the list lacks.
Ref<Clip> makeEntry(const QString& name, const Value& drink, Clip& holder)
{
    if (drink.isNothing())
        return {};
    const Ref<Clip> entry = create(name);
    entry->part<TextField>("nameTxt").setText(drink["name"].text().section("ドリンク", 0, 0));
    entry->part<TextField>("countTxt").setText(drink["count"]);
    showDataPicture(entry->find("box"), drink["filename"].text(), pictureSize);
    holder.addChild(entry);
    return entry;
}

} // namespace

void GroundGiveDrink::init(const Value& playerData, Handler<> onReady, Handler<> onReturn)
{
    _iid = playerData["iid"];
    _onReady = std::move(onReady);
    showPlayer(playerData);
    _returnBtn->onExecute(std::move(onReturn));
    _retryBtn->onExecute({this, &GroundGiveDrink::onTapRetryBtn});
    _giveBtn->onExecute({this, [this] { ask("本当に受け渡しますか？", {this, &GroundGiveDrink::give}); }});
    read();
}

void GroundGiveDrink::showPlayer(const Value& player)
{
    _nameTxt->setText(player["name"]);
    showPosition(_posBox, player["position"].integer());
    _statusMc->show(getPlayerStatus(player));
    _avatarBox->addChild(_avatar);
    _avatar->init({}, player);
}

void GroundGiveDrink::read()
{
    callLoading("readUserDrinkListForNpc", {{"iid", _iid}}, {this, &GroundGiveDrink::onSuccessRead},
        {this, [] { trace("fault!!!!!"); }});
}

void GroundGiveDrink::onSuccessRead(const Value& reply)
{
    const Value ofUser = reply["user_drinks"].packed();
    const Value ofNpc = reply["npc_drinks"].packed();
    const int count = std::max(ofUser.size(), ofNpc.size());
    const std::vector<Kind> before = std::exchange(_kinds, {});
    for (int i = 0; i < count; ++i) {
        const auto same = std::ranges::find(before, ofUser[i], &Kind::ofUser);
        _kinds.push_back({ofUser[i], ofNpc[i], same == before.end() ? 0 : same->pending});
    }
    showKinds();
    _giveBtn->setVisible(true);
    std::exchange(_onReady, {})();
}

void GroundGiveDrink::showKinds()
{
    _box->init({.count = (int(_kinds.size()) + perRow - 1) / perRow,
        .symbol = "GroundGiveDrinkRow",
        .pitch = rowPitch,
        .onFill = {this, &GroundGiveDrink::fillRow}});
}

void GroundGiveDrink::fillRow(int index, Clip& row)
{
    const int first = index * perRow;
    for (int i = first; i < std::min(first + perRow, int(_kinds.size())); ++i) {
        Kind& kind = _kinds[i];
        const QString column = QString::number(i - first + 1);
        kind.npcEntry = makeEntry("GroundGetDrinkList", kind.ofNpc, row.part("npc" + column));
        kind.userEntry = makeEntry("GroundGiveDrinkList", kind.ofUser, row.part("user" + column));
        if (kind.userEntry)
            armEntry(i);
        showMoved(kind);
    }
}

void GroundGiveDrink::armEntry(size_t kind)
{
    for (const auto& [name, count] : {std::pair{"oneBtn", 1}, {"tenBtn", 10}}) {
        ButtonMotion& button = _kinds[kind].userEntry->part<ButtonMotion>(name);
        button.setVisible(!_kinds[kind].ofNpc.isNothing());
        button.onExecute({this, [=, this, count = count] { move(kind, count); }}, _box->tapLimit());
    }
}

void GroundGiveDrink::showMoved(const Kind& kind)
{
    if (kind.npcEntry)
        kind.npcEntry->part<TextField>("giveTxt").setText(kind.pending > 0 ? QString("+%1").arg(kind.pending) : "");
    if (!kind.userEntry)
        return;
    kind.userEntry->part<TextField>("countTxt").setText(kind.left());
    for (const char* button : {"oneBtn", "tenBtn"})
        showEnabled(kind.userEntry->part(button), kind.left() > 0);
}

void GroundGiveDrink::move(size_t index, qint64 count)
{
    Kind& kind = _kinds[index];
    kind.pending += std::clamp<qint64>(kind.left(), 0, count);
    showMoved(kind);
}

void GroundGiveDrink::onTapRetryBtn()
{
    for (Kind& kind : _kinds) {
        kind.pending = 0;
        showMoved(kind);
    }
}

void GroundGiveDrink::give()
{
    Value drinks = Value::list();
    for (const Kind& kind : _kinds) {
        if (!kind.ofNpc.isNothing())
            drinks.append({{"bid", kind.ofNpc["bid"]}, {"count", kind.pending}});
    }
    callKeeping("writeGiveUserDrinkForNpc", {{"iid", _iid}, {"drinks", drinks}},
        {this, &GroundGiveDrink::onSuccessGive}, {this, &GroundGiveDrink::onFailGive});
}

// Corrects the lists at once, in case they cannot be read again.
void GroundGiveDrink::onSuccessGive()
{
    for (Kind& kind : _kinds) {
        if (kind.pending == 0)
            continue;
        kind.ofUser.set("count", kind.left());
        kind.ofNpc.set("count", kind.ofNpc["count"].integer() + kind.pending);
        kind.pending = 0;
    }
    showKinds();
    tell("ドリンクを受け渡しました。", {this, &GroundGiveDrink::read});
}

// It is unclear whether the server has handed the drinks over, and they must not be given twice. So both lists are read
// again, and the amount chosen of a kind is kept only if the user still has as many of it as before.
void GroundGiveDrink::onFailGive()
{
    _giveBtn->setVisible(false);
    read();
}
