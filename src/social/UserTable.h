// What the device stores of its user between two runs: one row of the local database.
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

    // Opens the table and returns its row, as read() does. Creates a missing table or row, and migrates an old one.
    std::optional<Value> open();

    // Why there is no row. open() never replaces a file that may hold an account: call setAside() first.
    enum class Fault {
        Device,  // full or busy: the next try may succeed
        Account, // this build can't decipher it, but another may
        File,    // damaged
    };
    Fault fault() const { return _fault; }
    void setAside() { _db->setAside(); } // renames the file and keeps it

    // The row: `uid` (deciphered), `sound`, `pretime`, `stamina`, `wins`, `tutorial`, `version`.
    std::optional<Value> read();

    // Returns whether the row was stored. On a full device it deletes cached pictures and sounds and tries again.
    bool set(const Value& columns);
    bool setAccount(const QString& uid); // stored enciphered

private:
    // Runs a statement. If it fails, returns no value and writes to the trace log.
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
