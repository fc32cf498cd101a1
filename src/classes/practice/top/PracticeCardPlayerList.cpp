#include "classes/practice/top/PracticeCardPlayerList.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/practice/top/PracticeCompletePresent.h"

static const SymbolClass<PracticeCardPlayerList> symbol("PracticeCardPlayerList");

namespace {

constexpr int columns = 5;
constexpr int perPage = 10;
constexpr double columnWidth = 174;
constexpr QPointF rowStep(42, 222);
constexpr double entryScale = 0.94; // both rows end above the menu's return button
constexpr QSizeF imageSize(146, 222);
constexpr ColorChange silhouette{.red = 0, .green = 0, .blue = 0, .addGreen = 0.4};

bool isOwned(const Value& player)
{
    return !player["uid"].isNothing();
}

} // namespace

void PracticeCardPlayerList::init(Handler<> onReady)
{
    _onReady = std::move(onReady);
    _presentBtn->onExecute({this, &PracticeCardPlayerList::onTapPresentBtn});
    call("readUserCardPlayerInfo", {}, {this, &PracticeCardPlayerList::onSuccessRead});
}

void PracticeCardPlayerList::onSuccessRead(const Value& reply)
{
    _players = reply["user_cards"].packed();
    for (const Value& player : _players)
        _owned += isOwned(player);
    _countTxt->setText(_owned);
    _totalTxt->setText(_players.size());
    _pager->init({.count = _players.size(),
        .perPage = perPage,
        .onMake = {this, &PracticeCardPlayerList::makeEntry},
        .loads = {.onLoad = {this, &PracticeCardPlayerList::loadImage},
            .onUnload = {this, [this](int i) { imageBox(i).removeChildren(); }},
            .order = {.pause = untilNextFrame}}});
    _onReady();
}

void PracticeCardPlayerList::makeEntry(int i, Container* page)
{
    const Value& player = _players[i];
    const bool owned = isOwned(player);
    const Ref<Clip> card = create("PracticeCardPlayerBox");
    card->gotoAndStop(owned ? 1 : 2);
    card->part<TextField>("nameTxt").setText(owned ? player["name"].text() : "????????");
    card->part<TextField>("numberTxt").setText(i + 1);
    showLibraryPicture(&card->part("flagBox"), player["country"].text());
    showPosition(&card->part("posBox"), player["position"].integer());
    if (!owned)
        card->part("imageBox").setColorChange(silhouette);

    const QPointF row = rowStep * (i % perPage / columns);
    card->setPosition(row.x() + columnWidth * (i % columns), row.y());
    card->setScale(entryScale);
    page->addChild(card);
}

void PracticeCardPlayerList::loadImage(int i, const Handler<>& next)
{
    showDataPicture(&imageBox(i), _players[i]["filename"].text(), imageSize, next);
}

void PracticeCardPlayerList::onTapPresentBtn()
{
    _presents.show<PracticeCompletePresent>({.place = SubScreen::Dialog}).init(_owned, _presents.back());
}
