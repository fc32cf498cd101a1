#include "server/GameState.h"

#include "base/Base64.h"
#include "base/SourcePath.h"
#include "server/ReplyReader.h"
#include "tests/harness/FullDevice.h"
#include "tests/server/ServerFolder.h"

#include <gmock/gmock.h>

#include <set>

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

class WorldTest : public testing::Test {
protected:
    static constexpr int minato = 2048;

    WorldTest() { restart(); }

    void restart(const QString& situation = {})
    {
        game.emplace(QDir(sourcePath("server")));
        game->setSituation(situation);
        game->keepIn(storage.pathOf("world.json"));
    }

    std::vector<QByteArray> filesKept() const
    {
        std::vector<QByteArray> contents;
        for (const QFileInfo& kept : QDir(storage).entryInfoList({"world.json.2*"}, QDir::Files)) {
            QFile file(kept.filePath());
            EXPECT_TRUE(file.open(QIODevice::ReadOnly));
            contents.push_back(file.readAll());
        }
        return contents;
    }

    CommandReply call(const QString& command, Value args = Value::record())
    {
        args.set("session_id", session);
        return game->answer(command.contains('.') ? command : "DOZID." + command, args);
    }

    Value ask(const QString& command, const Value& args = Value::record())
    {
        const CommandReply reply = call(command, args);
        EXPECT_TRUE(reply.kind == CommandReply::Kind::Answer && reply.status == 1)
            << qPrintable(command + ": " + reply.payload.text());
        return reply.payload;
    }

    Value logIn(const Value& account)
    {
        const Value login = ask("writeLogin", {{"uid", account}});
        session = login["session_id"].text();
        return login;
    }

    // The arguments for a new player: a woman in goal, in a white shirt and red pants.
    static Value player(const QString& name, const Value& more = {})
    {
        Value args{{"hair", 172}, {"skin", 202}, {"face", 306}, {"shirt", 450}, {"pants", 551}, {"socks", 650},
            {"spike", 702}, {"name", name}, {"position", 10}, {"is_man", 0}, {"tid", minato}};
        for (const auto& [key, value] : more.entries())
            args.set(key, value);
        return args;
    }

    Value own(const QString& path) const { return game->read("world/" + path, {}); } // of the account that called last
    QString mainName() { return ask("readGroundInfo")["player"]["name"].text(); }
    qint64 money() { return ask("readGoodsQNList")["player"]["money"].integer(); }

    const ServerFolder storage{};
    std::optional<GameState> game;
    QString session;
};

TEST_F(WorldTest, whoHasJustJoinedHasPlayedTheClubsLastMatch)
{
    logIn(ask("writeCreatePlayer", player("澪"))["uid"]);
    const Value match = ask("readGalaxyToday")[0];
    const Value record = ask("readTeamPlayer", {{"iid", own("players/main/iid")}})["result"];
    EXPECT_EQ(record["game_count"].integer(), 1);
    for (const char* outcome : {"win", "draw", "lost"})
        EXPECT_EQ(record[outcome].truth(), match[outcome].truth()) << outcome;
    EXPECT_EQ(ask("readMyPlayers")["players"][0]["result"], record);
}

TEST_F(WorldTest, aNewPlayerIsThereTheNextDay)
{
    const Value account = ask("writeCreatePlayer", player("{now} 澪"))["uid"];
    restart();
    const Value eleven = logIn(account)["players"];
    const Value ground = ask("readGroundInfo");
    const Value& own = ground["player"];
    EXPECT_EQ(own["name"].text(), "{now} 澪");
    EXPECT_EQ(own["position"], Value(10));
    EXPECT_EQ(own["hair"]["path"].text() + own["hair"]["filename_back"].text(), "/avatar/hair/_07_blond");
    EXPECT_EQ(own["shirt"]["filename"].text(), "white");
    EXPECT_EQ(own["pants"]["filename"].text(), "red");
    EXPECT_EQ(ground["team"]["tid"], Value(minato));
    EXPECT_EQ(ground["emblem"]["filename"].text(), "/emblem/minato.png");
    EXPECT_NE(ground["galaxy"]["vs_tid"], Value(minato));
    EXPECT_EQ(eleven.size(), 11);
    EXPECT_EQ(eleven[10]["iid"], own["iid"]);
    EXPECT_EQ(eleven[0]["tid"], Value(minato));
}

TEST_F(WorldTest, theUserPlaysAsNearToTheirPositionAsTheFormationAllows)
{
    constexpr int homura = 6144; // without another RFW
    constexpr int hayate = 7168; // one of its three CDF plays as LMF
    struct Case {
        int tid, pattern, position, place;
    };
    for (const auto& [tid, pattern, position, place] : {Case{minato, 1, 3, 2}, Case{homura, 1, 1, 0},
             Case{homura, 2, 1, 1}, Case{homura, 2, 10, 10}, Case{hayate, 2, 7, 6}}) {
        restart("preparation");
        logIn(ask("writeCreatePlayer", player("澪", {{"position", position}, {"tid", tid}}))["uid"]);
        const Value choice{{"formation_type", pattern}, {"is_auto", 0}};
        ask("writeChangeTeamFormation", choice);
        for (const Value& eleven : {ask("readTeamStamem")["stamem"], ask("readSelectedStamem", choice)["stamem"]}) {
            std::set<qint64> ids;
            for (const Value& member : eleven)
                ids.insert(member["iid"].integer());
            EXPECT_EQ(ids.size(), 11u);
            EXPECT_EQ(eleven[place]["iid"], own("players/main/iid")) << tid << ' ' << pattern << ' ' << position;
        }
    }
}

TEST_F(WorldTest, aNewMainPlayerDoesNotTakeTheGoalkeepersPlace)
{
    restart("preparation");
    logIn(ask("writeCreatePlayer", player("澪"))["uid"]); // in goal
    ask("writeChangeTeamFormation", {{"formation_type", 1}, {"is_auto", 0}});
    ask("writeCreateSubPlayer", player("凛", {{"position", 1}}));
    ask("writeChangeMainPlayer", {{"iid", own("players/others/0/iid")}});
    const Value eleven = ask("readTeamStamem")["stamem"];
    EXPECT_EQ(eleven[0]["iid"], own("players/main/iid"));
    EXPECT_EQ(eleven[10]["position"].integer(), 10);
}

TEST_F(WorldTest, aNewClubPlaysTheUsersPatternWithAPlaceForTheUser)
{
    constexpr int sugita = 12288; // without another RMF; accepts a transfer at once
    restart("preparation");
    logIn(ask("writeCreatePlayer", player("澪", {{"position", 5}}))["uid"]);
    ask("writeChangeTeamFormation", {{"formation_type", 2}, {"is_auto", 0}});
    ask("writeMoveTeam", {{"tid", sugita}});
    EXPECT_EQ(own("club/formation"), own("club/formation2"));
    const Value reply = ask("readTeamStamem");
    const auto user = std::ranges::find(
        reply["stamem"].items(), reply["my_iid"], [](const Value& member) { return member["iid"]; });
    EXPECT_EQ(reply["default_positions"][int((*user)["num"].integer())].integer(), 5);
}

TEST_F(WorldTest, theGameGoesOnWithoutAllThatTheUserCanGiveAway)
{
    restart("captain");
    logIn("local-player");
    const auto removeAll = [this](const QString& list, const char* command, const char* id, Value args) {
        for (const Value& one : own(list)) {
            args.set(id, one[id]);
            ask(command, args);
        }
    };
    removeAll("friends/list", "writeFriendCancel", "iid", {});
    removeAll("belongings/cards", "writeRemoveUserSkillKai", "nid", {});
    removeAll("belongings/abilities", "writeDeleteAbility", "nid", {});
    for (const char* type : {"hair", "face", "shirt", "pants", "socks", "spike", "acc_face", "acc_paint"})
        removeAll(QString("wardrobe/") + type, "writeRemoveUserFashion", "bid", {{"type", type}});
    ask("writeReplaceMySubPlayerKai",
        {{"out_iid", 50006}, {"in_iid", 59001}, {"name", "葵"}, {"skills", Value::list()},
            {"abilities", Value::list()}});
    ask("writeGiveUserDrinkForNpc", {{"iid", 59001}, {"drinks", ask("readUserDrinkList")["goods"]}});
    for (const Value& member : ask("readClubHouseInfo")["players"]) {
        if (!member["is_npc"].truth() && member["iid"] != own("players/main/iid"))
            ask("writeFireTeamPlayer", {{"iid", member["iid"]}});
    }
    EXPECT_EQ(ask("readClubHouseInfo")["players"].size(), 11);
    EXPECT_EQ(ask("readGalaxyLeagueResult", {{"mid", 807}})["teams"].size(), 2);

    const QStringList files = QDir(sourcePath("server/replies")).entryList({"*.json"});
    for (const QString& situation : game->situations() + QStringList{""}) {
        restart(situation);
        for (const QString& file : files)
            EXPECT_NO_THROW(game->readFile("DOZID." + file.chopped(5), {})) << qPrintable(situation + '/' + file);
    }
}

TEST_F(WorldTest, postsOnTheClubsBoardKeepTheirWriters)
{
    restart("captain");
    logIn("local-player");
    const auto writer = [this] { return ask("writeReadTeamBoard")[0]["name"].text(); };
    const QString before = writer();
    ask("writeFireTeamPlayer", {{"iid", 50002}});
    EXPECT_EQ(writer(), before);
    ask("writeChangeMainPlayer", {{"iid", 59001}});
    EXPECT_EQ(writer(), before);
}

TEST_F(WorldTest, anyClubCanBeTheUsers)
{
    for (const Value& club : game->read("cast/clubs", {})) {
        restart("satellite");
        logIn(ask("writeCreatePlayer", player("澪", {{"tid", club["tid"]}}))["uid"]);
        const Value satellite = ask("readClubHouseInfo")["satellite_team"]["tid"];
        EXPECT_GT(satellite.integer(), 0);
        EXPECT_NE(satellite, club["tid"]);
        EXPECT_NE(ask("writeReadUserNewsKai")["news"][0]["sender_name"].text(), "");
        for (const Value& row : ask("readDailyPracticeRanking")["list"])
            EXPECT_NE(row["user"]["name"].text(), "");
    }
}

TEST_F(WorldTest, theUsersSatelliteStaysTheOnlyOneInItsSituation)
{
    constexpr int sugita = 12288;
    logIn("local-player");
    ask("writeSetSatelliteTeam", {{"tid", sugita}});
    restart("satellite");
    logIn("local-player");
    ask("writeRemoveSatelliteTeam", {{"tid", sugita}});
    EXPECT_EQ(ask("readClubHouseInfo")["satellite_team"]["tid"], Value(0));
}

TEST(UsersClubTest, countsTheMainPlayerOnceAtHisPosition)
{
    ReplyFiles files(sourcePath("server"), {});
    const Value args;
    const auto read
        = [&](const World::Record& record, const char* path) { return ReplyReader(files, args, record).read(path); };
    const Value before = read({}, "user/club/positions_count");
    for (const bool isNew : {true, false}) {
        Value main = read({}, "world/players/main");
        main.set("position", 10);
        if (isNew)
            main.set("iid", 1);
        const World::Record record{{"players", {{"main", main}, {"others", Value::list()}}}};
        const Value club = read(record, "user/club");
        EXPECT_EQ(club["players"].size(), isNew ? 17 : 16);
        EXPECT_EQ(club["positions_count"]["gk"].integer(), before["gk"].integer() + 1);
        EXPECT_EQ(club["positions_count"]["cfw"].integer(), before["cfw"].integer() - (isNew ? 0 : 1));
    }
}

TEST_F(WorldTest, eachOfThreeAccountsHasItsOwnPlayers)
{
    const Value beside{{"uid", "local-player"}};
    const Value second = ask("writeCreateAccount", player("二", beside))["uid"];
    ask("writeCreateAccount", player("三", {{"uid", second}}));
    EXPECT_EQ(call("writeCreateAccount", player("四", beside)).status, 68);
    restart();

    QStringList names;
    for (const Value& account : Value(ask("writeGetAccounts", beside)["list"])) {
        logIn(account["uid"]);
        names += mainName();
    }
    EXPECT_EQ(names, QStringList({"葉山 蓮", "二", "三"}));
}

TEST_F(WorldTest, aFurtherPlayerCostsATicketAndCanBecomeTheMainOne)
{
    logIn("local-player");
    const Value before = ask("readSubPlayerInfo");
    EXPECT_EQ(call("writeCreateSubPlayer", player("九文字もある長い名")).status, 68);
    EXPECT_EQ(call("writeCreateSubPlayer", player("澪", {{"hair", 110}})).kind, CommandReply::Kind::Fault);
    EXPECT_EQ(ask("readSubPlayerInfo"), before) << "what fails changes nothing";

    for (int ticket = 0; ticket < before["ticket_count"].integer(); ++ticket)
        ask("writeCreateSubPlayer", player("澪"));
    EXPECT_EQ(call("writeCreateSubPlayer", player("澪")).status, 68);
    const Value players = ask("readMySubPlayers")["players"];
    EXPECT_EQ(players.size(), before["player_count"].integer() + before["ticket_count"].integer());

    EXPECT_EQ(call("writeChangeMainPlayer", {{"iid", 50002}}).status, 68);
    for (const Value& chosen : {players[players.size() - 1], players[0], players[0]}) {
        ask("writeChangeMainPlayer", {{"iid", chosen["iid"]}});
        EXPECT_EQ(mainName(), chosen["name"].text());
        EXPECT_EQ(ask("readGroundInfo")["team"]["name"].text(), "青葉FC");
    }
    EXPECT_EQ(ask("readMySubPlayers")["players"], players);
}

TEST_F(WorldTest, ofTheUsersPlayersOnlyTheMainOneBecomesCaptain)
{
    logIn("local-player");
    ask("writeChangeMainPlayer", {{"iid", 59001}});
    ask("writeChangeTeamCaptain", {{"uid", own("players/main/uid")}});
    EXPECT_EQ(own("club/captain/iid"), Value(59001));
}

TEST_F(WorldTest, aPurchaseIsCreditedOnceOverARestart)
{
    logIn("local-player");
    const qint64 before = money();
    ask("STORE.writePurchase", {{"product_id", "qn_120"}});
    for (int day = 0; day < 2; ++day) {
        restart();
        ask("purchaseQN", {{"receipt", Base64::Encode(ask("STORE.readInventory")["purchases"][0]["receipt"].text())}});
        EXPECT_EQ(money(), before + 130);
    }
}

TEST_F(WorldTest, aCallNeedsItsSession)
{
    EXPECT_THAT(call("readGroundInfo").payload.text().toStdString(), HasSubstr("lacks session_id"));
    session = "of nobody";
    EXPECT_EQ(call("readGroundInfo").status, 50);
}

TEST_F(WorldTest, aDamagedFileIsKeptBesideAFreshWorld)
{
    for (const char* damaged :
        {R"({"accounts": {"a": {"pur)", "[]", R"({"shared": {}, "accounts": {"a": {"players": 1}}})"}) {
        storage.write("world.json", damaged);
        restart();
        logIn("a");
        EXPECT_EQ(mainName(), "葉山 蓮");
        EXPECT_THAT(filesKept(), Contains(damaged));
    }
    EXPECT_EQ(filesKept().size(), 3u);
}

TEST_F(WorldTest, twoGamesNeverShareAFile)
{
    EXPECT_THROW(GameState(QDir(sourcePath("server"))).keepIn(storage.pathOf("world.json")), ServerFault);
    game.reset();
    storage.write("world.json.lock", ""); // as a power cut may leave it
    restart();
}

TEST_F(WorldTest, whatAnotherComputerHasPlayedIsKept)
{
    logIn("local-player");
    ask("writePay", {{"money", 100}});
    const QByteArray theirs = R"({"shared": {}, "accounts": {}})"; // as if a tool had copied it here
    storage.write("world.json", theirs);
    for (int i = 0; i < 2; ++i)
        ask("writePay", {{"money", 100}});
    EXPECT_THAT(filesKept(), ElementsAre(theirs));
}

// A day's gifts were taken while the clock was wrong.
TEST_F(WorldTest, aDayThatIsFarAheadHoldsUpNoGift)
{
    const auto hasGifts = [this](int daysAhead) {
        const QString day = QDate::currentDate().addDays(daysAhead).toString(Qt::ISODate);
        game.reset();
        storage.write("world.json",
            QString(R"({"shared": {}, "accounts": {"a": {"login": {"count": 3, "last_day": "%1"},
                "quiz": {"daily": true, "last_day": "%1", "answered": 0, "open": {}, "present_info": {"question": ""}}}}})")
                .arg(day)
                .toUtf8());
        restart("new-day");
        logIn("a");
        const bool hasBonus = ask("readGroundInfo")["bonuses"].size() > 0;
        EXPECT_EQ(hasBonus, !ask("readPracticeInfo")["present_info"]["question"].text().isEmpty());
        return hasBonus;
    };
    EXPECT_TRUE(hasGifts(-1));
    EXPECT_FALSE(hasGifts(0));
    EXPECT_FALSE(hasGifts(1));
    EXPECT_TRUE(hasGifts(365));
}

TEST_F(WorldTest, anAutomaticPracticeOfAnOlderWorldGoesOnUnlessTheClockWasAhead)
{
    const auto stateWithHoursLeft = [this](int hours) {
        const qint64 end = QDateTime::currentSecsSinceEpoch() + hours * 3600;
        const QString run = QString(R"({"type": "basic", "ends_at": %1})").arg(end);
        game.reset();
        storage.write(
            "world.json", R"({"shared": {}, "accounts": {"a": {"auto_practice": {"run": )" + run.toUtf8() + "}}}}");
        restart();
        logIn("a");
        return ask("writeShowAutoPractice")["state"].integer();
    };
    EXPECT_EQ(stateWithHoursLeft(1), 1);
    EXPECT_EQ(stateWithHoursLeft(9), 2);
}

TEST_F(WorldTest, boardsBeginWithTheNewestPost)
{
    storage.write("world.json", R"({"shared": {}, "accounts": {"a": {"boards": {"team": [
        {"nid": 1, "date": "2020-01-01 00:00:00", "msg": "old"}]}}}})");
    restart();
    logIn("a");
    ask("writeAddTeamBoard", {{"msg", "new"}});
    const Value posts = ask("writeReadTeamBoard");
    EXPECT_EQ(posts[0]["msg"].text(), "new");
    EXPECT_EQ(posts[posts.size() - 1]["msg"].text(), "old");
}

TEST_F(WorldTest, aSituationLastsAsLongAsItIsPlayed)
{
    const Value account = ask("writeCreatePlayer", player("澪"))["uid"];
    const auto play = [&](const QString& situation) {
        restart(situation);
        logIn(account);
    };
    const auto status = [&](const char* name) { return own("players/main/status")[name].integer(); };
    const auto isCaptain = [&] { return own("club/team/captain_iid") == own("players/main/iid"); };
    play({});
    const qint64 speed = status("speed");
    const qint64 power = status("power");

    play("fully-grown");
    EXPECT_GT(status("speed"), speed);
    const qint64 grown = status("power");
    ask("writeExecTicketPractice", {{"type", "basic"}, {"ticket_count", 1}});
    const qint64 gain = status("power") - grown;
    EXPECT_GT(gain, 0);

    play("captain");
    EXPECT_EQ(status("speed"), speed);
    EXPECT_EQ(status("power"), power + gain);
    EXPECT_TRUE(isCaptain());
    ask("writeChangeTeamIntroMessage", {{"msg", "はじめまして"}});

    for (int day = 0; day < 2; ++day) {
        play("auto-finished");
        EXPECT_FALSE(isCaptain());
        EXPECT_EQ(own("club/team/intro_msg").text(), "はじめまして");
        for (const int state : {2, 0})
            EXPECT_EQ(ask("writeShowAutoPractice")["state"].integer(), state);
    }
}

TEST_F(WorldTest, aSituationLeavesAPlayerWhoIsNoLongerTheMainOne)
{
    const auto speeds = [this] {
        std::map<QString, qint64> all;
        for (const Value& player : ask("readMySubPlayers")["players"])
            all[player["name"].text()] = player["status"]["speed"].integer();
        return all;
    };
    logIn("local-player");
    const auto ordinary = speeds();
    ASSERT_EQ(ordinary.size(), 2u);
    restart("fully-grown");
    logIn("local-player");
    EXPECT_NE(speeds(), ordinary);
    ask("writeChangeMainPlayer", {{"iid", 59001}});
    restart();
    logIn("local-player");
    EXPECT_EQ(speeds(), ordinary);
}

TEST_F(WorldTest, aTimedRunStaysWithThePlayerWhoBeganIt)
{
    logIn("local-player");
    const Value other = ask("readGroundInfo")["player"]["iid"];
    const Value beginner = 59001;
    ask("writeChangeMainPlayer", {{"iid", beginner}});
    ask("writeRegistAutoPractice", {{"type", "basic"}});
    for (const auto& [player, state] : {std::pair(other, 0), std::pair(beginner, 1), std::pair(other, 0)}) {
        ask("writeChangeMainPlayer", {{"iid", player}});
        EXPECT_EQ(ask("writeShowAutoPractice")["state"].integer(), state);
    }
    const Value registration{{"out_iid", 50006}, {"in_iid", beginner}, {"name", "葵"}, {"skills", Value::list()},
        {"abilities", Value::list()}};
    EXPECT_THAT(call("writeReplaceMySubPlayerKai", registration).payload.text().toStdString(), HasSubstr("自動育成"));
}

TEST_F(WorldTest, aStoredSubjectGainsWhatIsNewInItsFile)
{
    storage.write("world.json", R"({"shared": {}, "accounts": {"a": {"purse": {"money": 7}}}})");
    restart();
    logIn("a");
    EXPECT_EQ(money(), 7);
    EXPECT_GT(ask("readSubPlayerInfo")["ticket_count"].integer(), 0);
}

TEST_F(WorldTest, theGameGoesOnWhileNothingCanBeStored)
{
    logIn("local-player");
    const qint64 before = ask("readSubPlayerInfo")["player_count"].integer();
    QFile::remove(storage.pathOf("world.json"));
    QDir().mkpath(storage.pathOf("world.json"));
    ask("writeCreateSubPlayer", player("澪"));
    EXPECT_EQ(ask("readSubPlayerInfo")["player_count"].integer(), before + 1);

    QDir().rmdir(storage.pathOf("world.json"));
    ask("writeCreateSubPlayer", player("凛"));
    restart();
    logIn("local-player");
    EXPECT_EQ(ask("readSubPlayerInfo")["player_count"].integer(), before + 2);
}

TEST_F(WorldTest, aFullDeviceLeavesTheStoredWorldWhole)
{
    logIn("local-player");
    ask("writePay", {{"money", 100}});
    const qint64 before = money();
    {
        const FullDevice full;
        ask("writePay", {{"money", 100}});
    }
    EXPECT_EQ(money(), before - 100);
    restart();
    EXPECT_EQ(money(), before);
    EXPECT_EQ(filesKept().size(), 0u);
}
