// The exchange office: sets of pieces are exchanged for rewards, and pieces given to friends.
#include "server/writes/Prizes.h"

namespace {

constexpr auto tooFew = "アイテムが足りません。";

Value findOrRefuse(const Request& request, const QString& path)
{
    if (!request.has(path))
        throw Refusal{"このアイテムは取り扱っていません。"};
    return request.read(path);
}

QString keyOfPiece(const Request& request)
{
    return findOrRefuse(request, "cast/gifts/*gifts/bid={args/bid}")["key"].text();
}

void exchange(Request& request)
{
    const Value series = findOrRefuse(request, "cast/gifts/bid={args/series_bid}");
    const Value reward = findOrRefuse(request, "rewards/{args/series_bid}/bid={args/bid}");
    for (const Value& piece : series["gifts"])
        request.spend("world/gifts/pieces/" + piece["key"].text(), reward["set_count"].integer(), tooFew);
    givePrize(request, reward);
}

void collect(Request& request)
{
    request.add("world/gifts/asked/" + keyOfPiece(request), 1);
}

void present(Request& request)
{
    const QString asked = "world/gifts/requests/uid={args/uid}";
    if (!request.has(asked) || request.read(asked + "/bid").integer() != request.args["bid"].integer())
        throw Refusal{"この募集は終了しています。"};
    request.spend("world/gifts/pieces/" + keyOfPiece(request), 1, tooFew);
    request.remove(asked);
}

const Command commands[] = {
    {"DOZID.writeGiftChange2Item", {"bid", "series_bid"}, exchange},
    {"DOZID.writeGiftCollect", {"bid"}, collect},
    {"DOZID.writeGiftPresent", {"uid", "bid"}, present},
};

} // namespace
