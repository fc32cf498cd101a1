// What the local server remembers of its users while it runs: their accounts, the codes with which they move them to
// other devices, and what they have bought.
#pragma once

#include "server/ProductStore.h"

#include <QSet>
#include <QStringList>

class GameState {
public:
    explicit GameState(const ReplyTable& replies) : _store(replies) {}

    // Nothing for a command whose answer does not depend on what came before: its file says it.
    std::optional<CommandReply> answer(const QString& command, const Value& args);

    const ReplyTable::Counts& counts() const { return _counts; }

private:
    struct HandOver {
        QString account;
        QString id;
        QString code;
    };

    CommandReply createAccount(const Value& args);
    CommandReply accounts(const Value& args);
    CommandReply issueCode(const Value& args);
    CommandReply takeOver(const Value& args);
    CommandReply creditReceipt(const Value& args);
    CommandReply creditSignedData(const Value& args);
    CommandReply credit(const QString& receipt);
    QStringList& accountsBeside(const QString& account);

    std::vector<QStringList> _devices; // the accounts of each
    std::vector<HandOver> _handOvers;  // one for an account
    ProductStore _store;
    QSet<QString> _credited; // receipts
    ReplyTable::Counts _counts{{"money", 3480}, {"ticket", 3}};
};
