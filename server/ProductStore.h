// Stands in for the store of a phone where a client has none: sells the goods of the game's lists, each for as many yen
// as its id ends in. What is bought stays open until the client closes it.
//
//     STORE.readInventory  {product_ids}        {products: [{product_id, title, description, price}],
//                                                purchases: [{order, product_id, receipt, signature}]}, the open ones;
//                                               of all products when none is named
//     STORE.writePurchase  {product_id, once}   {outcome}: "bought"; "owned" if `once` is set and one is open
//     STORE.writeClose     {order}              {}
//
// A test has it answer otherwise, as with any command: server.reply("STORE.writePurchase", {{"outcome", "cancelled"}}).
#pragma once

#include "server/ReplyTable.h"

#include <optional>

class ProductStore {
public:
    explicit ProductStore(const ReplyTable& replies) : _replies(replies) {}

    std::optional<CommandReply> answer(const QString& command, const Value& args);

    // The goods that a receipt of this store has paid for; nothing for any other text.
    Value goodsOf(const QString& receipt) const;
    static QString signatureOf(const QString& receipt);

private:
    struct Sale {
        QString order;
        QString productId;
        QString receipt;
        bool open = true;
    };

    Value inventory(const Value& productIds) const;
    Value sell(const QString& productId, bool once);
    void close(const QString& order);
    Value goods() const; // of all lists

    const ReplyTable& _replies;
    std::vector<Sale> _sales;
};
