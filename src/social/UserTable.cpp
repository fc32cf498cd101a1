#include "social/UserTable.h"

#include "base/Trace.h"
#include "config/SocialConfig.h"
#include "qn/util/KeyValueStore.h"

namespace {

const QString createStatement
    = "CREATE TABLE user_data (uid TEXT, sound TINYINT, pretime BIGINT, stamina INT, wins INT, "
      "tutorial TINYINT, version TEXT)";
const QString tableExists = "table 'user_data' already exists";
const QString columnExists = "duplicate column name: version";
const QString updateFailure = "失敗";

} // namespace

std::optional<Value> UserTable::open()
{
    _unreadable = false;
    std::optional<Value> row = prepare();
    if (!row && _damaged) {
        _db->setAside();
        row = prepare();
    }
    if (!row || ((*row)["version"].text().isEmpty() && !migrate(*row)))
        return std::nullopt;
    return read();
}

std::optional<Value> UserTable::read()
{
    std::optional<Value> row = readRow();
    if (!row || row->isNothing())
        return std::nullopt;
    const QString stored = (*row)["uid"].text();
    const std::optional<QString> uid = stored.isEmpty() ? stored : _crypt.decrypt(stored);
    _unreadable = !uid;
    if (!uid)
        return std::nullopt;
    row->set("uid", *uid);
    return row;
}

void UserTable::setAside()
{
    _db->setAside(QString(".%1").arg(QDateTime::currentMSecsSinceEpoch()));
}

bool UserTable::set(const Value& columns)
{
    QStringList changes;
    for (const Value::Entry& column : columns.entries())
        changes.append(column.key + " = :" + column.key);
    return run(updateFailure, "UPDATE user_data SET " + changes.join(", "), columns).has_value();
}

bool UserTable::setAccount(const QString& uid)
{
    const std::optional<QString> enciphered = _crypt.encrypt(uid);
    return enciphered && set({{"uid", *enciphered}});
}

std::optional<Value> UserTable::run(
    const QString& failure, const QString& sql, const Value& parameters, const QString& expectedFault)
{
    std::optional<Value> result;
    DatabaseError error;
    // The callbacks run before execute() returns, or never.
    _db->execute({this, [&](const Value& rows) { result = rows; }},
        {this, [&](const DatabaseError& reason) { error = reason; }}, sql, parameters);
    if (result)
        return result;
    if (!expectedFault.isEmpty() && error.details == expectedFault)
        return Value::list();
    log(failure, error);
    return std::nullopt;
}

void UserTable::log(const QString& failure, const DatabaseError& error)
{
    _damaged = error.isLasting;
    trace(failure);
    trace("エラー: " + error.message);
    trace("詳細: " + error.details);
}

bool UserTable::openFile()
{
    bool open = false;
    _db->create();
    _db->open({this, [&] { open = true; }}, {this, [this](const DatabaseError& error) { log("接続失敗", error); }});
    return open;
}

// Opens the file and gives the row as it is stored, made where it is missing.
std::optional<Value> UserTable::prepare()
{
    const std::optional<Value> created
        = openFile() ? run("テーブル作成失敗", createStatement, {}, tableExists) : std::nullopt;
    if (!created)
        return std::nullopt;
    if (created->size() > 0) { // the first run on this device
        const Ref<KeyValueStore> store = KeyValueStore::open(SocialConfig::instance().appName);
        store->data.set("receipt", QString());
        store->flush();
    }
    const std::optional<Value> row = readRow();
    if (!row || !row->isNothing())
        return row;
    return insertRow() ? readRow() : std::nullopt;
}

// Nothing where the table has no row; no value at all when it cannot be read.
std::optional<Value> UserTable::readRow()
{
    const std::optional<Value> rows = run("ユーザーデータの取得失敗", "SELECT * FROM user_data");
    if (!rows)
        return std::nullopt;
    return (*rows)[0].contains("uid") ? (*rows)[0] : Value();
}

bool UserTable::insertRow()
{
    return run("ユーザーデータの挿入失敗",
        "INSERT INTO user_data VALUES (:uid, :sound, :pretime, :stamina, :wins, :tutorial, :version)",
        {{"uid", ""}, {"sound", 1}, {"pretime", 0}, {"stamina", fullPracticeCount}, {"wins", 0}, {"tutorial", 1},
            {"version", SocialConfig::instance().version}})
        .has_value();
}

// Rows from before there was a version hold the account as plain text.
bool UserTable::migrate(const Value& row)
{
    const std::optional<QString> uid = _crypt.encrypt(row["uid"].text());
    if (!uid || !run(updateFailure, "BEGIN"))
        return false;
    const bool done = run(updateFailure, "ALTER TABLE user_data ADD COLUMN version TEXT", {}, columnExists)
        && run(updateFailure, "UPDATE user_data SET version = :version, uid = :uid",
            {{"version", SocialConfig::instance().version}, {"uid", *uid}});
    return run(updateFailure, done ? "COMMIT" : "ROLLBACK") && done;
}
