#include "classes/city/exchange/CityGiftExchange.h"

#include "classes/common/fashion/FashionIcon.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/EnabledLook.h"
#include "social/SocialInfo.h"

#include <algorithm>

static const SymbolClass<CityGiftExchange> symbol("CityGiftExchange");

namespace {

constexpr int perPage = 3;
constexpr double cellStep = 276;
constexpr QSizeF imageSize(268, 147);
constexpr double fashionScale = 0.66;

qint64 completeSets(const Value& pieces)
{
    std::vector<qint64> counts;
    for (const Value& piece : pieces)
        counts.push_back(piece["count"].integer());
    return std::ssize(counts) < piecesOfSet ? 0 : std::ranges::min(counts);
}

} // namespace

void CityGiftExchange::init(
    const Value& bid, Handler<const Value&> onPieces, Handler<> onReady, const Handler<>& onReturn)
{
    _onPieces = std::move(onPieces);
    _onReady = std::move(onReady);
    _closeBtn->on(Event::Tap, {this, onReturn});
    call("readExchangeItemList", {{"bid", bid}}, {this, &CityGiftExchange::onSuccessRead});
}

void CityGiftExchange::onSuccessRead(const Value& reply)
{
    _onReady();
    showRewards(reply);
}

void CityGiftExchange::showRewards(const Value& reply)
{
    _seriesBid = reply["series_bid"];
    _rewards = reply["exchange_list"].packed();
    _pager->init({.count = _rewards.size(),
        .perPage = perPage,
        .onMake = {this, &CityGiftExchange::makeCell},
        .loads = {.onLoad = {this, &CityGiftExchange::loadPreview}, .pages = 0}});
    takePieces(reply["user_gift_list"].packed());
}

void CityGiftExchange::takePieces(const Value& pieces)
{
    _pieces = pieces;
    _sets = completeSets(pieces);
    _setCountTxt->setText(_sets);
    for (int i = 0; i < _rewards.size(); ++i)
        showWithinReach(i);
    _onPieces(pieces);
}

void CityGiftExchange::makeCell(int i, Container* page)
{
    const Value& reward = _rewards[i];
    const Ref<Clip> cell = create("CityGiftExchangeList");
    cell->setX(cellStep * (i % perPage - 1));
    cell->part<TextField>("setTxt").setText(reward["set_count"]);
    cell->part<ButtonMotion>("exchangeBtn")
        .onExecute({this, [=, this] { onTapExchangeBtn(reward); }}, SwipePager::tapLimit);
    page->addChild(cell);
    showWithinReach(i);
}

void CityGiftExchange::showWithinReach(int i)
{
    const Clip* const cell = _pager->entry(i);
    if (!cell) // its page has yet to be made
        return;
    const bool isWithinReach = _rewards[i]["set_count"].integer() <= _sets;
    showEnabled(cell->part("exchangeBtn"), isWithinReach);
    cell->part<TextField>("setTxt").setColor(isWithinReach ? ownedColor : missingColor);
}

void CityGiftExchange::loadPreview(int i, const Handler<>& next)
{
    const Value& reward = _rewards[i];
    Clip& box = _pager->entry(i)->part("box");
    const QString kind = reward["kind"].text();
    if (!FashionIcon::knows(kind))
        return showDataPicture(&box, reward["filename"].text(), imageSize, next);

    const Ref<FashionIcon> icon
        = make<FashionIcon>(FashionItem{kind, reward["file_path"].text(), reward}, FashionIcon::Alone);
    icon->setScale(fashionScale);
    box.addChild(icon);
    icon->load(next);
}

void CityGiftExchange::onTapExchangeBtn(const Value& reward)
{
    if (reward["set_count"].integer() > _sets)
        return tell("アイテムが足りません。");
    ask("アイテムを交換してもよろしいですか？", {this, [=, this] { exchange(reward); }});
}

void CityGiftExchange::exchange(const Value& reward)
{
    const qint64 sets = reward["set_count"].integer();
    callLoading("writeGiftChange2Item", {{"bid", reward["bid"]}, {"series_bid", _seriesBid}},
        {this, [=, this] { onSuccessExchange(sets); }}, {this, &CityGiftExchange::onFailExchange});
}

// Reads the pieces again, as the server may have spent them.
void CityGiftExchange::onFailExchange()
{
    callLoading("readExchangeItemList", {{"bid", _seriesBid}},
        {this, [this](const Value& reply) { takePieces(reply["user_gift_list"].packed()); }});
}

void CityGiftExchange::onSuccessExchange(qint64 sets)
{
    Value left = _pieces;
    for (int i = 0; i < left.size(); ++i)
        left.edit(i).set("count", left[i]["count"].integer() - sets);
    takePieces(left);
    SocialInfo& info = SocialInfo::instance();
    info.alert("交換が完了しました。", {}, "はい", {this, &CityGiftExchange::readAgain});
}

void CityGiftExchange::readAgain()
{
    callLoading("readExchangeItemList", {{"bid", _seriesBid}}, {this, &CityGiftExchange::showRewards});
}
