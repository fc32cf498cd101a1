#include "platform/Folder.h"
#include "platform/Platform.h"
#include "qn/util/KeyValueStore.h"
#include "sqllite/DBSqlLite.h"
#include "tests/harness/EventLoop.h"
#include "tests/harness/FullDevice.h"

#include <QDirIterator>
#include <QTemporaryDir>
#include <QThreadPool>

#include <gmock/gmock.h>

using testing::ElementsAre;

class StorageTest : public testing::Test {
protected:
    StorageTest() { Platform::instance().storage = QDir(_folder.path()); }
    ~StorageTest() override { Platform::instance().storage = _before; }

    QStringList files() const
    {
        QThreadPool::globalInstance()->waitForDone(); // deletions may still be running in the background
        QStringList paths;
        for (QDirIterator file(_folder.path(), QDir::Files, QDirIterator::Subdirectories); file.hasNext();)
            paths.append(file.next());
        return paths;
    }

    const Ref<Object> receiver = make<Receiver>();

private:
    struct Receiver : Object {};

    const QTemporaryDir _folder;
    const QDir _before = Platform::instance().storage;
};

class KeyValueStoreTest : public StorageTest {};

TEST_F(KeyValueStoreTest, keepsItsDataUnderAnyName)
{
    const Value picture{
        {"bmd", QByteArray(400'000, '\x7f')}, {"width", 1000}, {"more", QByteArray()}, {"name", "葉山"}};
    for (const char* name : {"PitchFiesta", "../../outside", "%emblem%aoba.png", ""}) {
        const Ref<KeyValueStore> store = KeyValueStore::open(name);
        EXPECT_EQ(store->data, Value::record()) << name;
        store->data = picture;
        EXPECT_EQ(KeyValueStore::open(name)->data, picture) << name; // the same one, as long as it is held
    }
    for (const char* name : {"PitchFiesta", "../../outside", "%emblem%aoba.png", ""})
        EXPECT_EQ(KeyValueStore::open(name)->data, picture) << name;
    EXPECT_EQ(files().size(), 4);

    KeyValueStore::open("PitchFiesta")->clear();
    EXPECT_EQ(KeyValueStore::open("PitchFiesta")->data, Value::record());
    EXPECT_EQ(files().size(), 3);
}

TEST_F(KeyValueStoreTest, takesADamagedFileForNone)
{
    KeyValueStore::open("picture")->data = {{"width", 2}, {"bmd", QByteArray("12345678")}};
    QFile file(files().value(0));
    ASSERT_TRUE(file.open(QIODevice::ReadWrite));
    const QByteArray whole = file.readAll();

    for (qsizetype i = 0; i < whole.size(); ++i) {
        QByteArray damaged = whole;
        damaged[i] = char(damaged[i] ^ 0x15);
        for (const QByteArray& contents : {damaged, whole.first(i)}) {
            file.resize(0);
            file.seek(0);
            file.write(contents);
            file.flush();
            EXPECT_EQ(KeyValueStore::open("picture")->data, Value::record()) << "at byte " << i;
        }
    }
}

TEST_F(KeyValueStoreTest, canBeDeletedWhileHeld)
{
    EXPECT_FALSE(KeyValueStore::anyStored());
    Ref<KeyValueStore> held = KeyValueStore::open("Inheritance");
    held->data.set("pass", "code");
    ASSERT_TRUE(held->flush());
    KeyValueStore::open("picture")->data.set("width", 1);
    KeyValueStore::open("notes")->data.set("receipt", "paid");
    EXPECT_TRUE(KeyValueStore::anyStored());

    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(KeyValueStore::deleteAllBut("notes"));
        EXPECT_FALSE(KeyValueStore::anyStored("notes"));
        EXPECT_EQ(files().size(), 1);
        EXPECT_EQ(held->data, Value::record());
    }
    held = nullptr;
    EXPECT_EQ(KeyValueStore::open("notes")->data["receipt"].text(), "paid");
}

TEST_F(KeyValueStoreTest, goesOnDeletingWhereARunWasKilled)
{
    const QDir storage = Platform::instance().storage;
    KeyValueStore::open("picture")->data.set("width", 1);
    ASSERT_TRUE(QDir().rename(storage.filePath("stores"), storage.filePath("stores.deleted")));
    KeyValueStore::open("Inheritance")->data.set("pass", "code");
    emptyTrash(storage);
    EXPECT_EQ(files().size(), 1);
    EXPECT_TRUE(KeyValueStore::anyStored());
}

TEST_F(KeyValueStoreTest, tellsWhenItCannotBeWritten)
{
    QFile inTheWay(Platform::instance().storage.filePath("stores"));
    ASSERT_TRUE(inTheWay.open(QIODevice::WriteOnly));
    const Ref<KeyValueStore> store = KeyValueStore::open("picture");
    store->data.set("width", 1);
    EXPECT_FALSE(store->flush());
    store->clear();
}

TEST_F(KeyValueStoreTest, leavesNothingBehindOnAFullDevice)
{
    const Ref<KeyValueStore> store = KeyValueStore::open("picture");
    store->data.set("bmd", QByteArray(4000, '\x7f'));
    {
        const FullDevice full;
        EXPECT_FALSE(store->flush());
    }
    EXPECT_EQ(files(), QStringList());
    store->clear();
}

class DBSqlLiteTest : public StorageTest {
protected:
    DBSqlLiteTest()
    {
        db->create();
        db->open({receiver.get(), [this] { log.append("open"); }}, onFault);
    }

    void execute(const char* sql, const Value& parameters = {}, bool isAsync = false)
    {
        db->execute({receiver.get(), [this](const Value& rows) { result = rows; }}, onFault, sql, parameters, isAsync);
    }

    Value result;
    QStringList log;
    const DBSqlLite::OnFault onFault{receiver.get(), [this](const DatabaseError& error) { log.append(error.details); }};
    Ref<DBSqlLite> db = make<DBSqlLite>("Pitch Fiesta", "PitchFiesta.db");
};

TEST_F(DBSqlLiteTest, givesRowsOrTheNumberOfChanges)
{
    const auto changed = [](int rows) { return Value::list({{{"rows", rows}}}); };
    const Value user{
        {"uid", "\"; DROP TABLE user_data; --"}, {"stamina", qint64(6'000'000'000)}, {"wins", 0.5}, {"version", {}}};

    execute("CREATE TABLE user_data (uid TEXT, stamina INT, wins INT)");
    EXPECT_EQ(result, changed(0));
    execute("SELECT * FROM user_data");
    EXPECT_EQ(result, changed(0));
    execute("INSERT INTO user_data VALUES (:uid, :stamina, :wins)",
        {{"uid", user["uid"]}, {"stamina", user["stamina"]}, {"wins", user["wins"]}});
    EXPECT_EQ(result, changed(1));
    execute("ALTER TABLE user_data ADD COLUMN version TEXT");
    EXPECT_EQ(result, changed(0));
    execute("SELECT * FROM user_data");
    EXPECT_EQ(result, Value::list({user}));
    execute(" update user_data SET wins = 3 WHERE wins = 4");
    EXPECT_EQ(result, changed(0));
    EXPECT_THAT(log, ElementsAre("open"));
}

TEST_F(DBSqlLiteTest, tellsWhyAStatementFailed)
{
    execute("CREATE TABLE user_data (uid TEXT)");
    execute("CREATE TABLE user_data (uid TEXT)");
    execute("CREATE TABLE \"user_data\" (uid TEXT)");
    execute("SELECT * FROM nowhere");
    EXPECT_THAT(log,
        ElementsAre(
            "open", "table 'user_data' already exists", "table 'user_data' already exists", "no such table: nowhere"));
}

TEST_F(DBSqlLiteTest, runsAChainWithinTheFirstCall)
{
    execute("CREATE TABLE user_data (uid TEXT)");
    execute("INSERT INTO user_data VALUES ('a'), ('b')");
    db->execute({receiver.get(),
                    [this](const Value& rows) {
                        EXPECT_EQ(rows.size(), 2);
                        execute("DROP TABLE user_data"); // would fail while the rows are still being read
                    }},
        onFault, "SELECT uid FROM user_data");
    EXPECT_EQ(result[0]["rows"].integer(), 0);
    EXPECT_THAT(log, ElementsAre("open"));
}

TEST_F(DBSqlLiteTest, runsLaterWhenAsked)
{
    execute("CREATE TABLE user_data (uid TEXT)", {}, true);
    execute("CREATE TABLE user_data (uid TEXT)", {}, true);
    EXPECT_TRUE(result.isNothing());
    ASSERT_TRUE(runUntil([this] { return log.size() == 2; }));
    EXPECT_EQ(result.size(), 1);

    bool deleted = false;
    db->deleteDB({receiver.get(), [&] { deleted = true; }});
    ASSERT_TRUE(runUntil([&] { return deleted; }));
    EXPECT_THAT(files(), ElementsAre());
}

TEST_F(DBSqlLiteTest, findsItsDataAgain)
{
    execute("CREATE TABLE user_data (uid TEXT)");
    db = make<DBSqlLite>("Pitch Fiesta", "PitchFiesta.db");
    db->create();
    db->open({}, onFault);
    execute("CREATE TABLE user_data (uid TEXT)");
    EXPECT_THAT(log, ElementsAre("open", "table 'user_data' already exists"));

    Platform::instance().storage = QDir("/nowhere");
    make<DBSqlLite>("Pitch Fiesta", "PitchFiesta.db")->open({}, onFault);
    EXPECT_THAT(log, ElementsAre("open", "table 'user_data' already exists", "unable to open database file"));
}
