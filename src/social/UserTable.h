// What the device remembers of its user between two runs: one row of the local database.
//
//     info.userTable->set({{"sound", 0}}, {this, &TitleScreen::onSuccessSwitch}, {this, &TitleScreen::onFaultSwitch});
//
// One of the two callbacks always runs, before the call returns.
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
    void open(const Handler<const Value&>& onSuccess, const Handler<>& onFault);

    // Whether the last fault was an account that can't be deciphered. It stays stored: another build may read it.
    bool accountIsUnreadable() const { return _unreadable; }
    void setAside(); // the file is kept under a name of its own, and the next open() begins anew

    // The row: `uid` (deciphered), `sound`, `pretime`, `stamina`, `wins`, `tutorial`, `version`.
    void read(const Handler<const Value&>& onSuccess, const Handler<>& onFault);

    void set(const Value& columns, const Handler<>& onSuccess, const Handler<>& onFault);
    void setAccount(const QString& uid, const Handler<>& onSuccess, const Handler<>& onFault); // enciphered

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
