// What the town's shop sells, and the reward for a review.
#include "server/writes/Belongings.h"

namespace {

constexpr qint64 reviewReward = 20000;

Value buy(Request& request, const QString& list)
{
    const QString path = list + "/goods/gid={args/gid}";
    if (!request.has(path))
        throw Refusal{"この商品は販売されていません。"};
    const Value goods = request.read(path);
    // Reached only when the list holds the goods. Callers hand out what was bought after this
    // returns, so a payment that throws gives nothing away.
    request.pay(goods["price"].integer());
    return goods;
}

void payDrink(Request& request)
{
    const Value goods = buy(request, "readGoodsDrinkList");
    giveDrink(request, goods["bid"].integer(), goods["count"].integer());
}
const Command payDrinkCommand("DOZID.writePayDrink", {"gid"}, payDrink);

void payTicket(Request& request)
{
    const Value goods = buy(request, "readGoodsTicketList");
    // The goods name the purse entry themselves, so each kind of ticket keeps a count of its own.
    request.add("world/purse/tickets/" + goods["key"].text(), goods["count"].integer());
}
const Command payTicketCommand("DOZID.writePayTicket", {"gid"}, payTicket);

void getReviewItem(Request& request)
{
    const QString version = request.args["version"].text();
    // Only the version stored last is compared: after a reward for "1.2", the next call with "1.2"
    // is refused.
    if (request.read("world/review/version").text() == version)
        throw Refusal{"レビュー特典は受け取り済みです。"};
    request.set("world/review/version", version);
    request.add("world/purse/money", reviewReward);
}
const Command getReviewItemCommand("DOZID.writeGetReviewItemKai2", {"version"}, getReviewItem);

} // namespace
