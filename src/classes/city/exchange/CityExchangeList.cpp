#include "classes/city/exchange/CityExchangeList.h"

#include "classes/city/exchange/CityGiftExchange.h"
#include "classes/city/exchange/CityGiftPanel.h"
#include "classes/common/library/QueuedPicture.h"
#include "platform/Platform.h"
#include "social/Outside.h"

static const SymbolClass<CityExchangeList> symbol("CityExchangeList");

namespace {

constexpr double rowPitch = 204;
constexpr QSizeF pieceSize(84, 80);
constexpr double missingOpacity = 0.45;

// The address that a series' banner opens on this device. A series without a web address has no banner.
std::optional<QUrl> bannerAddress(const Value& series)
{
    const QUrl address(series[runsOnIos() ? "ios_url" : "android_url"].text());
    const bool web = address.scheme() == "https" || address.scheme() == "http";
    return web && !address.host().isEmpty() ? std::optional(address) : std::nullopt;
}

std::vector<Value> piecesOf(const Value& series)
{
    std::vector<Value> pieces(series["gifts"].begin(), series["gifts"].end());
    pieces.resize(piecesOfSet);
    return pieces;
}

ButtonMotion& pieceBox(Clip& row, int place)
{
    return row.part<ButtonMotion>(QString("box%1").arg(place));
}

} // namespace

void CityExchangeList::build(const Value& reply)
{
    _series = reply["exchange_list"].packed();
    takeCounts(reply["user_gift_list"]);
    showRows({.count = _series.size(),
                 .symbol = "CityExchangeListUnit",
                 .pitch = rowPitch,
                 .onFill = {this, &CityExchangeList::fillRow},
                 .onLoad = {this, &CityExchangeList::loadRow}},
        "集めたアイテムと賞品を交換できるよ。足りないものも募集してみてね。");
}

void CityExchangeList::takeCounts(const Value& owned)
{
    for (const Value& piece : owned)
        _counts[piece["bid"].integer()] = piece["count"].integer();
}

void CityExchangeList::fillRow(int i, Clip& row)
{
    const Value& series = _series[i];
    row.part<TextField>("nameTxt").setText(series["name"]);
    row.part<ButtonMotion>("exchangeBtn").onExecute({this, [=, this] { openExchange(i); }}, tapLimit());
    int place = 0;
    for (const Value& piece : piecesOf(series))
        fillPiece(row, place++, piece);
    showCounts(i, row);

    ButtonMotion& banner = row.part<ButtonMotion>("lbox");
    if (const std::optional<QUrl> address = bannerAddress(series))
        banner.onExecute({this, [=] { openOrTell(*address); }}, tapLimit());
    else
        banner.setVisible(false);
}

void CityExchangeList::fillPiece(Clip& row, int place, const Value& piece)
{
    ButtonMotion& box = pieceBox(row, place);
    box.setVisible(piece.isRecord());
    box.onExecute({this, [=, this] { openCollect(piece); }}, tapLimit());
}

// Marks the pieces that are missing, since they decide whether there is a set.
void CityExchangeList::showCounts(int i, Clip& row)
{
    int place = 0;
    for (const Value& piece : piecesOf(_series[i])) {
        const qint64 count = _counts.value(piece["bid"].integer());
        TextField& countTxt = row.part<TextField>(QString("countTxt%1").arg(place));
        countTxt.setText(piece.isRecord() ? QString("%1個").arg(count) : QString());
        countTxt.setColor(count > 0 ? ownedColor : missingColor);
        pieceBox(row, place++).setOpacity(count > 0 ? 1 : missingOpacity);
    }
}

void CityExchangeList::loadRow(int i, Clip& row, const Handler<>& next)
{
    std::vector<PictureToLoad> pictures;
    const auto add = [&](Clip& box, const Value& record, QSizeF size) {
        if (box.visible())
            pictures.push_back(queueDataPicture(&box, record["filename"].text(), size));
    };
    const Value& series = _series[i];
    add(row.part("lbox"), series, LoaderUtil::anySize);
    int place = 0;
    for (const Value& piece : piecesOf(series))
        add(pieceBox(row, place++), piece, pieceSize);
    loadInTurn(this, std::move(pictures), {.onCompleteAll = next});
}

void CityExchangeList::openExchange(int i)
{
    const Handler<const Value&> onPieces{this, [=, this](const Value& owned) { takePieces(i, owned); }};
    _panel.open<CityGiftExchange>(asking("どのアイテムと交換するの？"))
        .init(_series[i]["bid"], onPieces, _panel.ready(), _panel.back());
}

void CityExchangeList::takePieces(int i, const Value& owned)
{
    for (const Value& piece : piecesOf(_series[i]))
        _counts.remove(piece["bid"].integer()); // `owned` may leave out a piece that is used up
    takeCounts(owned);
    showCounts(i, *rowAt(i));
}

void CityExchangeList::openCollect(const Value& piece)
{
    _panel.show(asking("このアイテムを募集するの？"), create<CityGiftPanel>("CityGiftCollect"))
        .init(piece, {"collectBtn", "writeGiftCollect", {{"bid", piece["bid"]}}, "アイテムを募集しました。"},
            _panel.back(), _panel.back());
}
