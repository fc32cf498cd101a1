#include "classes/main/Account.h"
#include "base/Crypt.h"
#include "base/Trace.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/inherit/CityInherit.h"
#include "platform/Platform.h"
#include "qn/util/KeyValueStore.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sqllite/DBSqlLite.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

Value listOf(const QStringList& accounts)
{
    Value list = Value::list();
    for (const QString& account : accounts)
        list.append({{"uid", account}});
    return {{"list", list}};
}

} // namespace

class AccountTest : public testing::Test {
protected:
    struct Host : Screen {
        SubScreen dialog{this};
    };

    AccountTest()
    {
        game.wait(3s); // until the title is up
        info.changeAccount("first", {});
    }

    // Opens the accounts as the title does.
    void openAccounts()
    {
        SubScreen& dialog = host->dialog;
        dialog.open({.place = SubScreen::Stage}, accounts);
        accounts->init(dialog.ready(), dialog.back(), {host.get(), [this](bool isNew) { starts.push_back(isNew); }});
        game.wait(0.1s);
    }

    void openInheritance()
    {
        inheritance->init({host.get(), [this] { info.stage()->addChild(inheritance); }});
    }

    void fill(const QString& idField, const QString& id, const QString& codeField, const QString& code)
    {
        game.type("CityInherit." + idField, id);
        game.type("CityInherit." + codeField, code);
    }

    // Taps the button and returns the dialog's message.
    QString answerTo(const QString& button)
    {
        game.tap(button);
        game.wait(0.1s);
        EXPECT_FALSE(info.loadingFlag());
        const QString told = game.text("AlertBox.messageTxt");
        game.tap("AlertBox.button1");
        return told;
    }

    void startAgain()
    {
        game.root->removeFromParent();
        game.root = SoccerMain::launch();
        game.wait(3s);
    }

    QString storedAccount() { return info.userTable->read().value_or(Value())["uid"].text(); }

    void renameTable(const char* from, const char* to)
    {
        info.db->execute({}, {}, QString("ALTER TABLE %1 RENAME TO %2").arg(from, to));
    }

    Game game;
    SocialInfo& info = SocialInfo::instance();
    const Ref<Host> host = make<Host>();
    const Ref<Account> accounts = create<Account>();
    Ref<CityInherit> inheritance = create<CityInherit>();
    std::vector<bool> starts;
};

TEST_F(AccountTest, offersUpToThreeAccountsAndANewOneInTheNextPlace)
{
    const std::vector<double> places{
        accounts->part("accountBtn1").y(), accounts->part("accountBtn2").y(), accounts->part("accountBtn3").y()};
    const QStringList all{"first", "second", "third", "fourth"};
    for (const int count : {1, 3, 0, 2, 4}) {
        game.server.reply("DOZID.writeGetAccounts", listOf(all.first(count)));
        openAccounts();
        for (int i = 0; i < 3; ++i)
            EXPECT_EQ(game.shows(QString("Account.accountBtn%1").arg(i + 1)), i < count) << count;
        EXPECT_EQ(game.shows("Account.createAccountBtn"), count < 3) << count;
        if (count < 3) {
            EXPECT_EQ(game.part("Account.createAccountBtn").y(), places[size_t(count)]);
        }
        game.tap("Account.returnBtn");
        EXPECT_FALSE(accounts->onDisplay());
    }
    EXPECT_THAT(starts, ElementsAre());
    EXPECT_EQ(info.uid, "first");
}

TEST_F(AccountTest, startsOnceWithTheChosenAccount)
{
    game.server.reply("DOZID.writeGetAccounts", listOf({"first", "second"}));
    openAccounts();
    const QPointF create = accounts->part("createAccountBtn").toStage({0, 0});
    game.runtime.pointer.press(accounts->part("accountBtn2").toStage({0, 0}));
    game.runtime.pointer.release(game.runtime.pointer.position());
    game.tapAt(create); // before the first button has acted
    EXPECT_THAT(starts, ElementsAre(false));
    EXPECT_EQ(info.uid, "second");
    EXPECT_EQ(storedAccount(), "second");

    openAccounts();
    game.tap("Account.createAccountBtn");
    EXPECT_THAT(starts, ElementsAre(false, true));
    EXPECT_EQ(info.uid, "second") << "the server links the new account to it";
}

TEST_F(AccountTest, keepsTheOldAccountWhenTheNewOneCannotBeStored)
{
    game.server.reply("DOZID.writeGetAccounts", listOf({"first", "second"}));
    openAccounts();
    renameTable("user_data", "away");
    EXPECT_EQ(answerTo("Account.accountBtn2"), "空き容量をご確認の上、もう一度お試しください。");
    EXPECT_EQ(info.uid, "first");
    EXPECT_THAT(starts, ElementsAre());

    renameTable("away", "user_data");
    game.tap("Account.accountBtn2");
    EXPECT_EQ(storedAccount(), "second");
    EXPECT_THAT(starts, ElementsAre(false));
}

TEST_F(AccountTest, handsAnAccountOverToWhoeverKnowsItsIdAndCode)
{
    const TraceCapture log;
    int returns = 0;
    info.returnTitle = {host.get(), [&] { ++returns; }};

    openInheritance();
    fill("idTxt", "ren", "passTxt", "Goal10！");
    EXPECT_EQ(answerTo("CityInherit.registBtn"), "引継ぎIDを発行しました。");
    game.tap("CityInherit.closeBtn");
    EXPECT_FALSE(inheritance->onDisplay());

    info.changeAccount("other", {});
    inheritance = create<CityInherit>(); // as on another visit
    openInheritance();
    EXPECT_EQ(game.text("CityInherit.idTxt"), "ren");
    EXPECT_EQ(game.text("CityInherit.passTxt"), "Goal10");
    fill("inheritIdTxt", "mio", "inheritTxt", "Goal10");
    EXPECT_EQ(answerTo("CityInherit.executeBtn"), "引継ぎID、または引継ぎパスワードが違います。");
    EXPECT_EQ(info.uid, "other");
    game.type("CityInherit.inheritIdTxt", "ren");
    renameTable("user_data", "away");
    answerTo("CityInherit.executeBtn");
    EXPECT_EQ(info.uid, "other");
    EXPECT_EQ(returns, 0);
    renameTable("away", "user_data");
    EXPECT_EQ(answerTo("CityInherit.executeBtn"), "データの引継ぎが完了しました。\nタイトルに戻ります。");
    EXPECT_EQ(returns, 1);
    EXPECT_EQ(info.uid, "first");
    EXPECT_EQ(storedAccount(), "first");

    EXPECT_FALSE(log.lines.join('\n').contains("Goal10"));
    const Value stored = info.getSharedObject("Inheritance")->data;
    EXPECT_NE(stored["id"].text(), "ren");
    EXPECT_NE(stored["pass"].text(), "Goal10");
}

TEST_F(AccountTest, sendsNoHandOverThatCannotWork)
{
    const QString width = "引継ぎパスワードは半角4文字以上10文字以内でご入力ください。";
    const struct {
        const char *account, *id, *code;
        QString issue, takeOver;
    } cases[] = {
        {"", "", "123", "ゲームに登録していないユーザーは引継ぎIDは発行できません。", width},
        {"first", "", "123", width, width},
        {"first", "ren", "12345678901", width, width},
        {"first", "", "1234", "引継ぎIDを入力してください。", "引継ぎたいIDを入力してください。"},
    };
    openInheritance();
    const size_t calls = game.server.calls().size();
    for (const auto& [account, id, code, issue, takeOver] : cases) {
        info.uid = account;
        fill("idTxt", id, "passTxt", code);
        fill("inheritIdTxt", id, "inheritTxt", code);
        EXPECT_EQ(answerTo("CityInherit.registBtn"), issue);
        EXPECT_EQ(answerTo("CityInherit.executeBtn"), takeOver);
    }
    EXPECT_EQ(game.server.calls().size(), calls);
}

TEST_F(AccountTest, aDamagedDatabaseIsToldBeforeTheGameBeginsAnew)
{
    QFile database(Platform::instance().storage.filePath("PitchFiesta/PitchFiesta.db"));
    ASSERT_TRUE(database.open(QIODevice::ReadWrite));
    database.write("This is no database any more.");
    database.close();
    startAgain();
    EXPECT_FALSE(game.root->showsTitle());
    EXPECT_EQ(game.text("AlertBox.titleTxt"), "端末のデータが壊れています。");
    game.tap("AlertBox.button1");
    EXPECT_TRUE(game.reaches("SoccerTitle.titleMc"));
    EXPECT_FALSE(game.shows("SoccerTitle.accountBtn"));
}

TEST_F(AccountTest, anAccountThatCannotBeDecipheredIsKept)
{
    const QString foreign = *Crypt("another key").encrypt("ren");
    info.userTable->set({{"uid", foreign}});
    startAgain();
    for (const char* button : {"AlertBox.button1", "AlertBox.button2"}) { // retries, then goes on without the account
        ASSERT_FALSE(game.root->showsTitle());
        EXPECT_EQ(game.text("AlertBox.titleTxt"), "アカウントを読み込めませんでした。");
        game.tap(button);
    }
    EXPECT_TRUE(game.root->showsTitle());
    info.changeAccount("mio", {});
    EXPECT_EQ(info.uid, "mio");

    QByteArray stored;
    for (const QFileInfo& entry :
        QDir(Platform::instance().storage.filePath("PitchFiesta")).entryInfoList(QDir::Files)) {
        if (QFile file(entry.filePath()); file.open(QIODevice::ReadOnly))
            stored += file.readAll();
    }
    EXPECT_TRUE(stored.contains(foreign.toUtf8()));
}
