#include "social/UserTable.h"

#include "base/Trace.h"
#include "config/SocialConfig.h"
#include "social/DeviceNotes.h"

namespace {

const QString createStatement
    = "CREATE TABLE user_data (uid TEXT, sound TINYINT, pretime BIGINT, stamina INT, wins INT, "
      "tutorial TINYINT, version TEXT)";
const QString updateFailure = "失敗";

UserTable::Fault faultOf(DatabaseError::Cause cause)
{
    switch (cause) {
    case DatabaseError::WrongStatement: return UserTable::Fault::Account;
    case DatabaseError::Damage: return UserTable::Fault::File;
    default: return UserTable::Fault::Device;
    }
}

} // namespace

std::optional<Value> UserTable::open()
{
    const std::optional<Value> row = openRow();
    return row || !makeRoom() ? row : openRow();
}

std::optional<Value> UserTable::openRow()
{
    _fault = Fault::Device;
    const std::optional<Value> row = prepare();
    if (row && (*row)["uid"].isNothing()) { // without an account it is an empty text
        _fault = Fault::File;
        return std::nullopt;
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
    const std::optional<QString> uid = decipher((*row)["uid"].text());
    if (!uid) {
        _fault = Fault::Account;
        return std::nullopt;
    }
    row->set("uid", *uid);
    return row;
}

std::optional<QString> UserTable::decipher(const QString& stored) const
{
    const std::optional<QString> uid = stored.isEmpty() ? stored : _crypt.decrypt(stored);
    return uid && !uid->contains(QChar::ReplacementCharacter) ? uid : std::nullopt;
}

bool UserTable::set(const Value& columns)
{
    QStringList changes;
    for (const Value::Entry& column : columns.entries())
        changes.append(column.key + " = :" + column.key);
    const QString update = "UPDATE user_data SET " + changes.join(", ");
    return run(updateFailure, update, columns) || (makeRoom() && run(updateFailure, update, columns));
}

bool UserTable::setAccount(const QString& uid)
{
    const std::optional<QString> enciphered = _crypt.encrypt(uid);
    if (!enciphered)
        return false;
    return set({{"uid", *enciphered}});
}

std::optional<Value> UserTable::run(const QString& failure, const QString& sql, const Value& parameters)
{
    std::optional<Value> result; // the callbacks run before execute() returns, or never
    _db->execute({this, [&](const Value& rows) { result = rows; }},
        {this, [&](const DatabaseError& error) { onFault(failure, error); }}, sql, parameters);
    return result;
}

void UserTable::onFault(const QString& failure, const DatabaseError& error)
{
    _lacksRoom = error.cause == DatabaseError::NoRoom;
    _fault = faultOf(error.cause);
    trace(failure);
    trace("エラー: " + error.message);
    trace("詳細: " + error.details);
}

// Frees space if the last statement failed for lack of it. Returns whether a retry makes sense.
bool UserTable::makeRoom()
{
    if (!std::exchange(_lacksRoom, false))
        return false;
    makeRoomOnDevice();
    return true;
}

bool UserTable::openFile()
{
    bool open = false;
    _db->create();
    _db->open({this, [&] { open = true; }}, {this, [this](const DatabaseError& error) { onFault("接続失敗", error); }});
    return open;
}

// Opens the file and returns the row as it is stored. Creates a missing row.
std::optional<Value> UserTable::prepare()
{
    if (!openFile() || !makeTable())
        return std::nullopt;
    const std::optional<Value> row = readRow();
    if (!row || !row->isNothing())
        return row;
    return insertRow() ? readRow() : std::nullopt;
}

bool UserTable::makeTable()
{
    const QString failure = "テーブル作成失敗";
    const std::optional<Value> tables = run(failure, "SELECT name FROM sqlite_master WHERE name = 'user_data'");
    if (!tables || (*tables)[0].contains("name"))
        return tables.has_value();
    if (!_db->isEmpty()) { // a file with any content must have had the table
        _fault = Fault::File;
        return false;
    }
    if (!run(failure, createStatement))
        return false;
    setDeviceNote("receipt", QString());
    return true;
}

// Returns Value() if the table has no row, and no value if it can't be read.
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

// The first releases stored no version and the account as plain text. A row may also have lost its version: then the
// account is enciphered already.
bool UserTable::migrate(const Value& row)
{
    const QString stored = row["uid"].text();
    const std::optional<QString> uid = _crypt.encrypt(decipher(stored).value_or(stored));
    if (!uid || !run(updateFailure, "BEGIN"))
        return false;
    const Value now{{"version", SocialConfig::instance().version}, {"uid", *uid}};
    const bool done = (row.contains("version") || run(updateFailure, "ALTER TABLE user_data ADD COLUMN version TEXT"))
        && run(updateFailure, "UPDATE user_data SET version = :version, uid = :uid", now);
    if (done && run(updateFailure, "COMMIT"))
        return true;
    _db->execute({}, {}, "ROLLBACK"); // no handler: if the engine has rolled back itself, this error is expected
    return false;
}
