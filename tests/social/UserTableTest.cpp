#include "social/UserTable.h"
#include "config/SocialConfig.h"
#include "platform/Platform.h"
#include "qn/util/KeyValueStore.h"

#include <QTemporaryDir>

#include <gtest/gtest.h>

class UserTableTest : public testing::Test {
protected:
    struct Receiver : Object {};

    UserTableTest()
    {
        Platform::instance().storage = QDir(_folder.path());
        db = make<DBSqlLite>("PitchFiesta", "PitchFiesta.db");
        table = make<UserTable>(db, Crypt("12345678"));
    }
    ~UserTableTest() override { Platform::instance().storage = _before; }

    // Opens the table as the game does. Returns nothing on failure.
    Value open() { return table->open().value_or(Value()); }

    void clear()
    {
        QDir(folder()).removeRecursively();
        db->create();
        db->open({}, {});
    }

    QString folder() const { return _folder.filePath("PitchFiesta"); }
    QString file() const { return folder() + "/PitchFiesta.db"; }

    const Ref<Receiver> receiver = make<Receiver>();
    Ref<DBSqlLite> db;
    Ref<UserTable> table;

    const QTemporaryDir _folder;

private:
    const QDir _before = Platform::instance().storage;
};

TEST_F(UserTableTest, bringsWhatItFindsUpToDate)
{
    const QString columns = "uid TEXT, sound TINYINT, pretime BIGINT, stamina INT, wins INT, tutorial TINYINT";
    const QString old = "CREATE TABLE user_data (" + columns + ")";
    const QString user = "INSERT INTO user_data VALUES ('ren', 0, 5, 6, 7, 0)";
    const QString enciphered = *Crypt("12345678").encrypt("ren");
    const struct {
        const char* device;
        QStringList statements;
        QString uid;
        int wins;
    } cases[] = {
        {"a new one", {}, "", 0},
        {"a first start that was cut off", {"CREATE TABLE user_data (" + columns + ", version TEXT)"}, "", 0},
        {"an older version", {old, user}, "ren", 7},
        {"an older version without an account", {old, "INSERT INTO user_data VALUES ('', 0, 5, 6, 7, 0)"}, "", 7},
        {"a lost version",
            {"CREATE TABLE user_data (" + columns + ", version TEXT)",
                "INSERT INTO user_data VALUES ('" + enciphered + "', 0, 5, 6, 7, 0, NULL)"},
            "ren", 7},
        {"an update that was cut off", {old, user, "ALTER TABLE user_data ADD COLUMN version TEXT"}, "ren", 7},
    };
    for (const auto& [device, statements, uid, wins] : cases) {
        SCOPED_TRACE(device);
        clear();
        for (const QString& statement : statements)
            db->execute({}, {}, statement);
        for (int start = 0; start < 2; ++start) {
            const Value row = open();
            EXPECT_EQ(row["uid"].text(), uid);
            EXPECT_EQ(row["wins"].integer(), wins);
            EXPECT_EQ(row["version"].text(), SocialConfig::instance().version);
        }
        db->execute(
            {receiver.get(), [](const Value& rows) { EXPECT_EQ(rows.size(), 1); }}, {}, "SELECT uid FROM user_data");
    }
}

TEST_F(UserTableTest, beginsAnewOnlyWhenItIsTold)
{
    open();
    table->setAccount("ren");
    QDir().mkdir(file() + "-journal"); // simulates a device that can't read just now
    EXPECT_TRUE(open().isNothing());
    EXPECT_EQ(table->fault(), UserTable::Fault::Device);
    QDir().rmdir(file() + "-journal");
    EXPECT_EQ(open()["uid"].text(), "ren");

    const auto damage = [this] {
        QFile damaged(file());
        return damaged.open(QIODevice::ReadWrite) && damaged.write("This is no database any more.") > 0;
    };
    const auto useTableOfAnotherBuild = [this] {
        db->execute({}, {}, "DROP TABLE user_data");
        db->execute({}, {}, "CREATE TABLE user_data (wins INT)");
        return true;
    };
    const std::pair<std::function<bool()>, UserTable::Fault> faults[] = {
        {damage, UserTable::Fault::File},
        {[this] { return QFile::resize(file(), 5000); }, UserTable::Fault::File},
        {useTableOfAnotherBuild, UserTable::Fault::Account},
    };
    for (const auto& [spoil, fault] : faults) {
        ASSERT_TRUE(spoil());
        for (int start = 0; start < 2; ++start) {
            EXPECT_TRUE(open().isNothing());
            EXPECT_EQ(table->fault(), fault);
        }
        table->setAside();
        EXPECT_EQ(open()["tutorial"].integer(), 1);
        table->setAccount("mio");
        EXPECT_EQ(open()["uid"].text(), "mio");
    }
    EXPECT_EQ(QDir(folder()).entryList({"PitchFiesta.db.*"}).size(), 3) << "what was set aside is kept";
}

TEST_F(UserTableTest, aFullDeviceGivesUpWhatCanBeFetchedAgain)
{
    open();
    KeyValueStore::open("picture /emblem/aoba.png")->data = {{"bmd", QByteArray(100, 'p')}, {"width", 5}};
    KeyValueStore::open("Inheritance")->data.set("pass", "code");
    const QDir sounds(_folder.filePath("file"));
    ASSERT_TRUE(sounds.mkpath(".") && QFile(sounds.filePath("tune")).open(QIODevice::WriteOnly));

    db->execute({}, {}, "PRAGMA max_page_count = 2"); // for the table and the schema
    EXPECT_TRUE(table->set({{"wins", 3}}));
    EXPECT_TRUE(sounds.exists("tune"));
    EXPECT_FALSE(table->set({{"uid", QString(10'000, 'u')}}));
    EXPECT_FALSE(sounds.exists("tune"));
    EXPECT_EQ(KeyValueStore::open("picture /emblem/aoba.png")->data, Value::record());
    EXPECT_EQ(KeyValueStore::open("Inheritance")->data["pass"].text(), "code");
}
