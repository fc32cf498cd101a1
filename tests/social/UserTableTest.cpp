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

    // A start of the game. Nothing when it fails.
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

private:
    const QTemporaryDir _folder;
    const QDir _before = Platform::instance().storage;
};

TEST_F(UserTableTest, bringsWhatItFindsUpToDate)
{
    const QString columns = "uid TEXT, sound TINYINT, pretime BIGINT, stamina INT, wins INT, tutorial TINYINT";
    const QString old = "CREATE TABLE user_data (" + columns + ")";
    const QString user = "INSERT INTO user_data VALUES ('ren', 0, 5, 6, 7, 0)";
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
        {"an update that was cut off", {old, user, "ALTER TABLE user_data ADD COLUMN version TEXT"}, "ren", 7},
        {"a table that is not ours", {"CREATE TABLE user_data (wins INT)"}, "", 0},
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

TEST_F(UserTableTest, beginsAnewOnlyWhenTheFileIsDamaged)
{
    open();
    table->setAccount("ren");
    QDir().mkdir(file() + "-journal"); // stands in for a device that can't read just now
    EXPECT_TRUE(open().isNothing());
    QDir().rmdir(file() + "-journal");
    EXPECT_EQ(open()["uid"].text(), "ren");

    QFile damaged(file());
    ASSERT_TRUE(damaged.open(QIODevice::ReadWrite));
    damaged.write("This is no database any more.");
    damaged.close();
    EXPECT_EQ(open()["tutorial"].integer(), 1);
    table->setAccount("mio");
    EXPECT_EQ(open()["uid"].text(), "mio");
}
