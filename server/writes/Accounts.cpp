// The login, the accounts of a device, and the codes that move an account to another device.
#include "server/writes/Accounts.h"

#include <QPasswordDigestor>
#include <QUuid>

namespace {

constexpr int accountsOfDevice = 3;

// All accounts of this account's device, as a list of {uid}. An account without a device gets a new one.
Value& accountsBeside(Request& request, const QString& account)
{
    Value& devices = request.shared().edit("devices");
    const Value entry{{"uid", account}};
    const auto device = std::find_if(devices.begin(), devices.end(),
        [&](const Value& accounts) { return std::find(accounts.begin(), accounts.end(), entry) != accounts.end(); });
    const int index = int(std::distance(devices.begin(), device));
    if (index == devices.size())
        devices.append(Value::list({entry}));
    return devices.edit(index);
}

// An unknown account, for example after the loss of the world file, begins like the ready-made one.
void logIn(Request& request)
{
    request.enter(request.args["uid"].text());
    request.args.set("session_id", World::sessionOf(request.account()));
}

Value getAccounts(Request& request)
{
    return {{"list", accountsBeside(request, request.args["uid"].text())}};
}

// A code is a password, and the world file is not encrypted: only this digest is stored.
QString digestOfCode(const Request& request)
{
    constexpr int rounds = 1000;
    constexpr int length = 32;
    const QByteArray code = request.args["code"].text().toUtf8();
    const QByteArray salt = request.args["id"].text().toUtf8();
    return QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha256, code, salt, rounds, length).toHex();
}

// An account has one code: a new one takes the place of the old.
void issueCode(Request& request)
{
    const QString account = request.args["uid"].text();
    Value& handOvers = request.shared().edit("hand_overs");
    for (const auto& [owner, handOver] : handOvers.entries()) {
        if (owner != account && handOver["id"].text() == request.args["id"].text())
            throw Refusal{"この引継ぎIDは使われています。別のIDを入力してください。"};
    }
    handOvers.set(account, {{"id", request.args["id"]}, {"digest", digestOfCode(request)}});
}

Value takeOver(Request& request)
{
    for (const auto& [owner, handOver] : request.shared()["hand_overs"].entries()) {
        if (handOver["id"].text() == request.args["id"].text() && handOver["digest"].text() == digestOfCode(request))
            return {{"uid", owner}};
    }
    throw Refusal{"引継ぎID、または引継ぎパスワードが違います。"};
}

const Command commands[] = {
    {"DOZID.writeLogin", {"uid"}, logIn, Command::Session::None},
    {"DOZID.writeGetAccounts", {"uid"}, getAccounts, Command::Session::None},
    {"DOZID.writeMakeInheritance", {"uid", "id", "code"}, issueCode, Command::Session::None},
    {"DOZID.readGetInheritance", {"id", "code"}, takeOver, Command::Session::None},
};

} // namespace

void openAccount(Request& request, const QString& beside)
{
    request.enter(QUuid::createUuid().toString(QUuid::Id128));
    if (beside.isEmpty())
        return;
    Value& accounts = accountsBeside(request, beside);
    if (accounts.size() >= accountsOfDevice)
        throw Refusal{"これ以上アカウントを作成できません。"};
    accounts.append({{"uid", request.account()}});
}
