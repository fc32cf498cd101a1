#include "social/UserTable.h"

#include "platform/KeyValueStore.h"
#include "qn/util/Trace.h"
#include "social/SocialConfig.h"

namespace {

constexpr int fullPracticeCount = 6000000;

const QString createStatement
    = QStringLiteral("CREATE TABLE user_data (uid TEXT, sound TINYINT, pretime BIGINT, stamina INT, wins INT, "
                     "tutorial TINYINT, version TEXT)");
const QString tableExists = QStringLiteral("table 'user_data' already exists");
const QString columnExists = QStringLiteral("duplicate column name: version");

} // namespace

void UserTable::open(const Handler<const Value&>& onSuccess, const Handler<>& onFault)
{
    std::optional<Value> row = prepare();
    if (!row) {
        _db->setAside();
        row = prepare();
    }
    if (!row)
        return onFault();
    if (row->operator[]("version").text().isEmpty() && !migrate(*row))
        return onFault();
    read(onSuccess, onFault);
}

void UserTable::read(const Handler<const Value&>& onSuccess, const Handler<>& onFault)
{
    std::optional<Value> row = readRow();
    if (!row)
        return onFault();
    const QString uid = (*row)["uid"].text();
    row->set("uid", uid.isEmpty() ? uid : _crypt.decrypt(uid).value_or(QString()));
    onSuccess(*row);
}

void UserTable::set(const Value& columns, const Handler<>& onSuccess, const Handler<>& onFault)
{
    QStringList changes;
    for (const Value::Entry& column : columns.entries())
        changes.append(column.key + QStringLiteral(" = :") + column.key);
    if (run(QStringLiteral("UPDATE user_data SET ") + changes.join(QStringLiteral(", ")), columns))
        onSuccess();
    else
        onFault();
}

void UserTable::setAccount(const QString& uid, const Handler<>& onSuccess, const Handler<>& onFault)
{
    if (const std::optional<QString> enciphered = _crypt.encrypt(uid))
        set({{"uid", *enciphered}}, onSuccess, onFault);
    else
        onFault();
}

std::optional<Value> UserTable::run(const QString& sql, const Value& parameters, const QString& expectedFault)
{
    struct Answer : Object {
        std::optional<Value> result;
        DatabaseError error;
    };
    const Ref<Answer> answer = make<Answer>();
    _db->execute({answer.get(), [&](const Value& rows) { answer->result = rows; }},
        {answer.get(), [&](const DatabaseError& error) { answer->error = error; }}, sql, parameters);
    if (!answer->result && answer->error.details != expectedFault) {
        trace(QStringLiteral("エラー: ") + answer->error.message);
        trace(QStringLiteral("詳細: ") + answer->error.details);
    } else if (!answer->result) {
        answer->result = Value::list();
    }
    return answer->result;
}

// Opens the file and gives the row as it is stored, made where it is missing.
std::optional<Value> UserTable::prepare()
{
    _db->create();
    _db->open({}, {});
    const std::optional<Value> created = run(createStatement, {}, tableExists);
    if (!created)
        return std::nullopt;
    if (created->size() > 0) { // the first run on this device
        const Ref<KeyValueStore> store = KeyValueStore::open(SocialConfig::instance().appName);
        store->data.set("receipt", QString());
        store->flush();
    }
    std::optional<Value> row = readRow();
    if (!row && insertRow())
        row = readRow();
    return row;
}

std::optional<Value> UserTable::readRow()
{
    const std::optional<Value> rows = run(QStringLiteral("SELECT * FROM user_data"));
    return rows && (*rows)[0].contains("uid") ? std::optional((*rows)[0]) : std::nullopt;
}

bool UserTable::insertRow()
{
    return run(
        QStringLiteral("INSERT INTO user_data VALUES (:uid, :sound, :pretime, :stamina, :wins, :tutorial, :version)"),
        {{"uid", ""}, {"sound", 1}, {"pretime", 0}, {"stamina", fullPracticeCount}, {"wins", 0}, {"tutorial", 1},
            {"version", SocialConfig::instance().version}})
        .has_value();
}

// Rows from before there was a version hold the account as plain text.
bool UserTable::migrate(const Value& row)
{
    const std::optional<QString> uid = _crypt.encrypt(row["uid"].text());
    if (!uid || !run(QStringLiteral("BEGIN")))
        return false;
    const bool done = run(QStringLiteral("ALTER TABLE user_data ADD COLUMN version TEXT"), {}, columnExists)
        && run(QStringLiteral("UPDATE user_data SET version = :version, uid = :uid"),
            {{"version", SocialConfig::instance().version}, {"uid", *uid}});
    return run(done ? QStringLiteral("COMMIT") : QStringLiteral("ROLLBACK")) && done;
}
