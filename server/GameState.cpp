#include "server/GameState.h"

#include "base/Base64.h"

#include <QUuid>

#include <algorithm>

std::optional<CommandReply> GameState::answer(const QString& command, const Value& args)
{
    using Method = CommandReply (GameState::*)(const Value& args);
    static const QHash<QString, Method> methods{
        {"DOZID.writeCreatePlayer", &GameState::createAccount},
        {"DOZID.writeCreateAccount", &GameState::createAccount},
        {"DOZID.writeGetAccounts", &GameState::accounts},
        {"DOZID.writeMakeInheritance", &GameState::issueCode},
        {"DOZID.readGetInheritance", &GameState::takeOver},
        {"DOZID.purchaseQN", &GameState::creditReceipt},
        {"DOZID.purchaseQNAndroid", &GameState::creditSignedData},
    };
    const Method method = methods.value(command);
    return method ? (this->*method)(args) : _store.answer(command, args);
}

// Without a `uid` it is the first one of its device.
CommandReply GameState::createAccount(const Value& args)
{
    const QString account = QUuid::createUuid().toString(QUuid::Id128);
    if (const QString known = args["uid"].text(); !known.isEmpty())
        accountsBeside(known).append(account);
    return {.payload = {{"uid", account}}};
}

CommandReply GameState::accounts(const Value& args)
{
    Value list = Value::list();
    for (const QString& account : accountsBeside(args["uid"].text()))
        list.append({{"uid", account}});
    return {.payload = {{"list", list}}};
}

CommandReply GameState::issueCode(const Value& args)
{
    const HandOver issued{args["uid"].text(), args["id"].text(), args["code"].text()};
    const auto isTaken
        = [&](const HandOver& other) { return other.id == issued.id && other.account != issued.account; };
    if (std::any_of(_handOvers.begin(), _handOvers.end(), isTaken))
        return CommandReply::refusal("この引継ぎIDは使われています。別のIDを入力してください。");
    std::erase_if(_handOvers, [&](const HandOver& old) { return old.account == issued.account; });
    _handOvers.push_back(issued);
    return {};
}

CommandReply GameState::takeOver(const Value& args)
{
    const auto found = std::find_if(_handOvers.begin(), _handOvers.end(),
        [&](const HandOver& issued) { return issued.id == args["id"].text() && issued.code == args["code"].text(); });
    if (found == _handOvers.end())
        return CommandReply::refusal("引継ぎID、または引継ぎパスワードが違います。");
    return {.payload = {{"uid", found->account}}};
}

CommandReply GameState::creditReceipt(const Value& args)
{
    return credit(Base64::Decode(args["receipt"].text()));
}

CommandReply GameState::creditSignedData(const Value& args)
{
    const QString data = args["get"]["signedData"].text();
    const bool isGenuine = args["get"]["signature"].text() == ProductStore::signatureOf(data);
    return credit(isGenuine ? data : QString());
}

// A receipt counts once, however often it comes.
CommandReply GameState::credit(const QString& receipt)
{
    const Value goods = _store.goodsOf(receipt);
    if (goods.isNothing())
        return CommandReply::refusal("ご購入を確認できませんでした。");
    if (!_credited.contains(receipt))
        _counts[goods["product_id"].text().section('_', 0, 0) == "ticket" ? "ticket" : "money"]
            += goods["count"].integer();
    _credited.insert(receipt);
    return {.payload = {{"money", _counts["money"]}}};
}

// An account that was made before the server started is the only one of its device.
QStringList& GameState::accountsBeside(const QString& account)
{
    const auto known = std::find_if(
        _devices.begin(), _devices.end(), [&](const QStringList& accounts) { return accounts.contains(account); });
    return known != _devices.end() ? *known : _devices.emplace_back(QStringList{account});
}
