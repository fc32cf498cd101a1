// A SQLite database in the storage folder, one statement at a time.
//
//     db->execute({this, &SoundSwitch::onStored}, {this, &SoundSwitch::onFault},
//         "UPDATE user_data SET sound = :sound", {{"sound", 1}});
//
// The callbacks run before the call returns, so that a chain of statements is done within the first call; with
// `isAsync` they run later, on the event loop.
#pragma once

#include "base/Handler.h"
#include "base/Value.h"

#include <QDir>
#include <QSqlDatabase>

struct DatabaseError {
    enum Cause {
        Passing,        // busy, or not readable just now: a retry may succeed
        NoRoom,         // on the device
        WrongStatement, // the file is whole, but not what the statement expects
        Damage,         // of the file
    };

    QString message; // what failed
    QString details; // why, in the engine's words
    Cause cause = Passing;
};

class DBSqlLite : public Object {
public:
    using OnFault = Handler<const DatabaseError&>;

    // Names the folder inside the storage folder, and the file in it.
    DBSqlLite(const QString& directoryName, const QString& dbName);
    ~DBSqlLite() override;

    void create();                                                         // creates the folder only
    void open(Handler<> onSuccess, OnFault onFault, bool isAsync = false); // makes the file when there is none

    // Passes a list of records to `onSuccess`, one for each row. If there is no row, it holds one record whose `rows`
    // is the number of rows that the statement changed.
    void execute(Handler<const Value&> onSuccess, OnFault onFault, const QString& sql, const Value& parameters = {},
        bool isAsync = false);

    bool isEmpty() const; // nothing has ever been stored, or all of it is lost

    // Closes a file that can't be used, and renames it to a name with the time. The next open() creates a new file.
    void setAside();

    // Deletes the folder with everything in it.
    void deleteDB(Handler<> onCompleteDelete);

private:
    void close();

    QDir _directory;
    QString _dbName;
    QString _connectionName;
};
