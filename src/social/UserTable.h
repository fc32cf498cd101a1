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
    // up to date.
    std::optional<Value> open();

    // Why there is no row. Nobody loses an account without a word: only setAside() lets the next open() begin anew.
    enum class Fault {
        Device,  // full or busy: the next try finds the row again
        Account, // this build can't read it: another may
        File,    // damaged
    };
    Fault fault() const { return _fault; }
    void setAside() { _db->setAside(); } // the file is kept

    // The row: `uid` (deciphered), `sound`, `pretime`, `stamina`, `wins`, `tutorial`, `version`.
    std::optional<Value> read();

    // Whether the device has taken it. One that is full gives up its pictures and sounds first.
    bool set(const Value& columns);
    bool setAccount(const QString& uid); // enciphered

private:
    // The result of a statement, or nothing and a word in the trace log.
    std::optional<Value> run(const QString& failure, const QString& sql, const Value& parameters = {});
    void onFault(const QString& failure, const DatabaseError& error);
    bool makeRoom();
    bool openFile();
    std::optional<Value> openRow();
    std::optional<Value> prepare();
    bool makeTable();
    std::optional<Value> readRow();
    bool insertRow();
    bool migrate(const Value& row);
    std::optional<QString> decipher(const QString& stored) const;

    const Ref<DBSqlLite> _db;
    const Crypt _crypt;
    Fault _fault = Fault::Device;
    bool _lacksRoom = false;
};
