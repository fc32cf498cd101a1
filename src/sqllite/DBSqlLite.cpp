#include "sqllite/DBSqlLite.h"

#include "base/Trace.h"
#include "platform/Folder.h"
#include "platform/Platform.h"

#include <QCoreApplication>
#include <QRegularExpression>
#include <QSqlError>
#include <QSqlQuery>
#include <QSqlRecord>
#include <QStorageInfo>
#include <QTimer>

namespace {

void later(const Handler<>& handler)
{
    QTimer::singleShot(0, [=] { handler(); });
}

bool hasRoom(const QDir& folder)
{
    constexpr qint64 journal = 64 * 1024;
    return QStorageInfo(folder).bytesAvailable() > journal;
}

DatabaseError::Cause causeOf(const QSqlError& error, const QDir& folder)
{
    enum { Wrong = 1, Corrupt = 11, Full = 13, CannotOpen = 14, NoDatabase = 26 }; // error codes of the engine
    switch (error.nativeErrorCode().toInt() & 0xff) {                              // the higher bits only add detail
    case Wrong: return DatabaseError::WrongStatement;
    case Corrupt:
    case NoDatabase: return DatabaseError::Damage;
    case Full: return DatabaseError::NoRoom;
    case CannotOpen: return hasRoom(folder) ? DatabaseError::Passing : DatabaseError::NoRoom; // for its journal
    default: return DatabaseError::Passing;
    }
}

DatabaseError describe(const QSqlError& error, const QDir& folder)
{
    // Puts the table's name in single quotes; SQLite quotes it as the statement did.
    static const QRegularExpression existingTable(R"(^table ["'`\[]?(.+?)["'`\]]? already exists$)");
    return {error.driverText(), error.databaseText().replace(existingTable, "table '\\1' already exists"),
        causeOf(error, folder)};
}

QVariant toColumn(const Value& value)
{
    switch (value.type()) {
    case Value::Type::Nothing: return {};
    case Value::Type::Text: return value.text();
    case Value::Type::Bytes: return value.bytes();
    case Value::Type::Number: return value.number();
    default: return value.integer();
    }
}

Value fromColumn(const QVariant& column)
{
    if (column.isNull())
        return {};
    switch (column.typeId()) {
    case QMetaType::LongLong: return column.toLongLong();
    case QMetaType::Double: return column.toDouble();
    case QMetaType::QByteArray: return column.toByteArray();
    default: return column.toString();
    }
}

Value readRows(QSqlQuery& query)
{
    const QSqlRecord columns = query.record();
    Value rows = Value::list();
    while (query.next()) {
        std::vector<Value::Entry> row;
        for (int i = 0; i < columns.count(); ++i)
            row.push_back({columns.fieldName(i), fromColumn(query.value(i))});
        rows.append(Value::record(std::move(row)));
    }
    return rows;
}

// For a statement that can't change rows, the engine still returns the count of the statement before.
int countChanges(const QSqlQuery& query)
{
    static const QRegularExpression changing(
        R"(^\s*(INSERT|REPLACE|UPDATE|DELETE|WITH)\b)", QRegularExpression::CaseInsensitiveOption);
    return !query.isSelect() && changing.match(query.lastQuery()).hasMatch() ? query.numRowsAffected() : 0;
}

} // namespace

DBSqlLite::DBSqlLite(const QString& directoryName, const QString& dbName)
    : _directory(Platform::instance().storage.filePath(directoryName)),
      _dbName(dbName),
      _connectionName(QString::number(quintptr(this)))
{
}

DBSqlLite::~DBSqlLite()
{
    if (QCoreApplication::instance()) // otherwise the connections are gone already
        close();
}

void DBSqlLite::create()
{
    makeFolder(_directory);
}

void DBSqlLite::open(Handler<> onSuccess, OnFault onFault, bool isAsync)
{
    if (isAsync)
        return later({this, [=, this] { open(onSuccess, onFault); }});

    trace("open");
    close();
    QSqlDatabase connection = QSqlDatabase::addDatabase("QSQLITE", _connectionName);
    connection.setDatabaseName(_directory.filePath(_dbName));
    if (connection.open())
        onSuccess();
    else
        onFault(describe(connection.lastError(), _directory));
}

void DBSqlLite::execute(
    Handler<const Value&> onSuccess, OnFault onFault, const QString& sql, const Value& parameters, bool isAsync)
{
    if (isAsync)
        return later({this, [=, this] { execute(onSuccess, onFault, sql, parameters); }});

    QSqlQuery query(QSqlDatabase::database(_connectionName));
    query.setForwardOnly(true);
    bool done = query.prepare(sql);
    for (const Value::Entry& parameter : parameters.entries())
        query.bindValue(':' + parameter.key, toColumn(parameter.value));
    done = done && query.exec();
    if (!done)
        return onFault(describe(query.lastError(), _directory));

    Value rows = readRows(query);
    if (rows.size() == 0)
        rows.append({{"rows", countChanges(query)}});
    query.finish(); // the next statement may change the table
    onSuccess(rows);
}

bool DBSqlLite::isEmpty() const
{
    return QFileInfo(_directory.filePath(_dbName)).size() == 0;
}

void DBSqlLite::setAside()
{
    close();
    ::setAside(_directory.filePath(_dbName));
}

void DBSqlLite::deleteDB(Handler<> onCompleteDelete)
{
    close();
    if (_directory.removeRecursively())
        later(onCompleteDelete);
}

void DBSqlLite::close()
{
    QSqlDatabase::removeDatabase(_connectionName);
}
