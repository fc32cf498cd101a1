// What the device remembers of its user between two runs: one row of the local database.
//
//     if (info.userTable->set({{"sound", 0}}))
//         switchOff();
#pragma once

#include "base/Crypt.h"
#include "sqllite/DBSqlLite.h"

constexpr qint64 fullPracticeCount = 6000000; // ms: ten practices

class UserTable : public Object {
public:
    UserTable(const Ref<DBSqlLite>& db, const Crypt& crypt) : _db(db), _crypt(crypt) {}

    // Opens the table and gives its row as read() does. A missing table or row is made, one of an older version brought
    // up to date, a damaged file set aside and begun anew. A device that is full or busy costs nobody the account: that
    // is a fault, and the next try finds the row again.
    std::optional<Value> open();

    // Whether the last fault was an account that can't be deciphered. It stays stored: another build may read it.
    bool accountIsUnreadable() const { return _unreadable; }
    void setAside(); // the file is kept under a name of its own, and the next open() begins anew

    // The row: `uid` (deciphered), `sound`, `pretime`, `stamina`, `wins`, `tutorial`, `version`.
    std::optional<Value> read();

    // Whether the device has taken it.
    bool set(const Value& columns);
    bool setAccount(const QString& uid); // enciphered

private:
    // The result of a statement, or nothing and a word in the trace log.
    std::optional<Value> run(
        const QString& failure, const QString& sql, const Value& parameters = {}, const QString& expectedFault = {});
    void log(const QString& failure, const DatabaseError& error);
    bool openFile();
    std::optional<Value> prepare();
    std::optional<Value> readRow();
    bool insertRow();
    bool migrate(const Value& row);

    const Ref<DBSqlLite> _db;
    const Crypt _crypt;
    bool _damaged = false; // what the last fault says of the file
    bool _unreadable = false;
};
