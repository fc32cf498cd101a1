#include "server/World.h"

#include "server/Json.h"

#include <QCryptographicHash>

namespace {

const Value& requireRecord(const Value& value)
{
    if (!value.isRecord())
        throw ServerFault("it holds no world");
    return value;
}

} // namespace

const QString World::readyMadeAccount("local-player");

QString World::sessionOf(const QString& account)
{
    return QCryptographicHash::hash(account.toUtf8(), QCryptographicHash::Sha256).toHex().first(16);
}

QString World::accountOf(const QString& session) const
{
    for (const auto& [account, record] : accounts) {
        if (sessionOf(account) == session)
            return account;
    }
    return {};
}

World World::load(const QString& path)
{
    const Value stored = readJson(path);
    World world;
    world.shared = requireRecord(stored["shared"]);
    for (const auto& [account, subjects] : requireRecord(stored["accounts"]).entries()) {
        Record& record = world.accounts[account];
        for (const auto& [subject, content] : requireRecord(subjects).entries())
            record[subject] = requireRecord(content);
    }
    return world;
}

void World::save(const QString& path) const
{
    Value all = Value::record();
    for (const auto& [account, record] : accounts) {
        Value& subjects = all.edit(account) = Value::record();
        for (const auto& [subject, content] : record)
            subjects.set(subject, content);
    }
    writeJson(path, {{"accounts", all}, {"shared", shared}});
}
