/*
 * Tests the small language of the reply files: placeholders in braces, keys with a dollar sign,
 * and situations laid over the ordinary replies. Apart from the first test, which reads the real
 * files, each one writes a few files into a ServerFolder, starts a LocalServer on it and compares
 * the replies. payload() gives the plain result, while perform() also shows the status and the
 * kind of reply, which the tests of refusals and faults need.
 */
#include "base/SourcePath.h"
#include "server/LocalServer.h"
#include "tests/server/ServerFolder.h"

#include <QScopeGuard>

#include <gmock/gmock.h>

#include <thread>

using testing::HasSubstr;

namespace {

// Club b has the better rank but comes second by name, so sorting shows. The file secret.json lies
// outside replies, where a command must not reach it.
ServerFolder league()
{
    return {{"replies/clubs/a.json", R"({"tid": 1, "team": {"rank": 10}, "players": [{"iid": 11}, {"iid": 12}]})"},
        {"replies/clubs/b.json", R"({"tid": 2, "team": {"rank": 9}, "players": [{"iid": 21, "name": "蓮"}]})"},
        {"replies/readIt/2.json", R"(["second"])"},
        {"replies/row.json", R"({"place": "{number}", "of": "{item/tid}"})"}, {"world/purse.json", R"({"money": 30})"},
        {"secret.json", "{}"}};
}

} // namespace

TEST(ReplyFileTest, everyOneCanBeReadInEverySituation)
{
    LocalServer server;
    // The empty name stands for the ordinary replies without a situation.
    for (const QString& situation : server.situations() + QStringList{""}) {
        server.setSituation(situation);
        const QString folder = situation.isEmpty() ? "server/replies" : "server/situations/" + situation;
        // Cutting five characters removes ".json" and leaves the command's name.
        for (const QString& file : QDir(sourcePath(folder)).entryList({"*.json"}))
            EXPECT_NO_THROW(server.payload("DOZID." + file.chopped(5))) << qPrintable(folder + '/' + file);
    }
}

// Keys beside $use are laid over what it brings in. A key with a slash reaches inside, so
// "team/win" adds win and keeps the rank of 10. Where $use finds nothing, $else is the answer. In
// a list, $where keeps an item that matches one of the given values, and $without drops those that
// match.
TEST(ReplyFileTest, saysWhatJsonCannot)
{
    // Each pair is a reply file and the plain JSON it must amount to. A placeholder alone in its
    // string keeps the type, so the money is the number 30, but with text around it the result is
    // the string "30QN$". An argument that itself looks like a placeholder, "{now}", is not
    // expanded again.
    const std::pair<const char*, const char*> cases[] = {
        {R"(["{world/purse/money}", "{world/purse/money}QN$", "{args/word}"])", R"([30, "30QN$", "{now}"])"},
        {R"({"$use": "clubs/a", "players": 0, "team/win": 0.5})",
            R"({"players": 0, "team": {"rank": 10, "win": 0.5}, "tid": 1})"},
        {R"(["{clubs/tid={args/no}/players/0/name}", "{clubs/team.rank=10/tid}"])", R"(["蓮", 1])"},
        {R"({"$use": "clubs/*players/iid=12"})", R"({"iid": 12})"},
        {R"({"$use": "readIt/{args/no}"})", R"(["second"])"},
        {R"({"$use": "readIt/0", "$else": ["none"]})", R"(["none"])"},
        {R"({"$use": ["world/purse", "clubs/a/team"]})", R"({"money": 30, "rank": 10})"},
        {R"({"$use": [{"3": 1}, {"7": 2}]})", R"({"3": 1, "7": 2})"},
        {R"({"$use": "clubs/a/players/1st", "$else": ["none"]})", R"(["none"])"},
        {R"({"$use": ["clubs/a/team", "readIt/2"], "path": "/"})",
            R"({"$items": [{"rank": 10}, "second"], "path": "/"})"},
        {R"({"$use": "clubs", "$sort": "team.rank", "$as": "{row}"})",
            R"([{"of": 2, "place": 1}, {"of": 1, "place": 2}])"},
        {R"({"$use": "clubs/*players", "$sort": "-iid", "$take": 2, "$as": "{item/iid}"})", "[21, 12]"},
        {R"({"$use": "clubs/*players", "$where": {"iid": [11, 21]}, "$without": {"name": "蓮"}})", R"([{"iid": 11}])"},
        {R"({"$use": "clubs/b", "$as": ["{item/tid}", {"$use": "item/players", "$count": true}]})", "[2, 1]"},
    };
    for (const auto& [source, plain] : cases) {
        // A new folder and server for each case, so nothing kept from an earlier one can affect
        // the result.
        const ServerFolder folder = league();
        folder.write("replies/readIt.json", source);
        folder.write("replies/readPlain.json", plain);
        LocalServer server(folder);
        // Read directly, without the server, so the expected value doesn't depend on the language
        // under test.
        const Value expected = readJson(folder.pathOf("replies/readPlain.json"));
        EXPECT_EQ(server.payload("DOZID.readIt", {{"no", 2}, {"word", "{now}"}}), expected) << source;
    }
}

TEST(ReplyFileTest, tellsTheTimeAndAnotherStatus)
{
    const ServerFolder folder{{"replies/readTime.json", R"(["{date+1d} 21:00:00", "{now-2h}", "{timestamp}"])"},
        {"replies/writeBuy.json", R"({"$status": 68, "payload": "資金が足りません。"})"}};
    LocalServer server(folder);
    const QDateTime before = QDateTime::currentDateTime();
    const Value times = server.payload("DOZID.readTime");
    EXPECT_EQ(times[0].text(), before.addDays(1).toString("yyyy-MM-dd 21:00:00"));
    // Two hours are 7200 seconds. The margin of 5 allows for the time between taking the clock and
    // the reply.
    EXPECT_NEAR(QDateTime::fromString(times[1].text(), "yyyy-MM-dd hh:mm:ss").secsTo(before), 7200, 5);
    EXPECT_NEAR(times[2].integer(), before.toSecsSinceEpoch(), 5);

    const CommandReply refused = server.perform("DOZID.writeBuy");
    EXPECT_EQ(refused.status, 68);
    EXPECT_EQ(refused.payload, Value("資金が足りません。"));
}

TEST(ReplyFileTest, aDayIsADayWhereClocksChange)
{
    const QByteArray zone = qgetenv("TZ");
    // An unset variable and an empty one are different, so an unset TZ is removed again instead of
    // being set to nothing. The guard does this however the test ends.
    const auto restore = qScopeGuard([&] { zone.isNull() ? qunsetenv("TZ") : qputenv("TZ", zone); });
    // Summer time runs from the second Sunday in March to the first Sunday in November, whatever
    // zone the machine is in.
    qputenv("TZ", "EST5EDT,M3.2.0,M11.1.0");
    const ServerFolder folder{{"replies/readTime.json", R"(["{now+120d}", "{now+240d}"])"}}; // one has the other offset
    LocalServer server(folder);
    const QDateTime before = QDateTime::currentDateTime();
    const Value times = server.payload("DOZID.readTime");
    for (const int i : {0, 1}) {
        const QDateTime time = QDateTime::fromString(times[i].text(), "yyyy-MM-dd hh:mm:ss");
        // addDays() keeps the time of day across a clock change. Counting 120 days as 120 * 86400
        // seconds would be off by 3600 when the offset differs, for instance from 1 January to 1
        // May.
        EXPECT_NEAR(before.addDays(120 * (i + 1)).secsTo(time), 0, 5);
    }
}

TEST(ReplyFileTest, namesWhatIsWrong)
{
    const ServerFolder folder = league();
    folder.write("replies/broken.json", R"({"a": })");
    folder.write("replies/lost.json", R"({"$use": "clubs/a/nmae"})");
    folder.write("replies/round.json", R"(["{round}"])");
    folder.write("replies/misspelt.json", R"({"$use": "clubs", "$tkae": 1})");
    folder.write("replies/club.json", R"({"$args": {"tid": 1, "tab": 1}})");
    folder.write("replies/outside.json", R"({"$use": "{args/tab}"})");
    LocalServer server(folder);
    // Each fault must name its cause. The closing brace in broken.json is its seventh byte, and
    // round.json refers to itself. For club.json the call gives tab but not tid, so tid alone is
    // missing.
    const std::pair<const char*, const char*> cases[]
        = {{"DOZID.readNew", "replies/readNew.json"}, {"DOZID.broken", "broken.json is broken at byte 7"},
            {"DOZID.lost", "no clubs/a/nmae"}, {"DOZID.round", "uses itself"}, {"DOZID.misspelt", "$tkae"},
            {"DOZID.club", "lacks tid"}, {"DOZID.writeChangeMainPlayer", "lacks iid"},
            {"DOZID.outside", "no ../secret"}, {"DOZID.../secret", "is no command"}, {"readNew", "is no command"}};
    for (const auto& [command, problem] : cases) {
        // The argument points at a file that exists outside replies, so the fault for outside.json
        // shows that a path can't climb out of the folder.
        const CommandReply reply = server.perform(command, {{"tab", "../secret"}});
        EXPECT_EQ(reply.kind, CommandReply::Kind::Fault) << command;
        EXPECT_THAT(reply.payload.text().toStdString(), HasSubstr(problem));
    }
}

TEST(ReplyFileTest, aChangeCountsWithoutARestart)
{
    const ServerFolder folder = league();
    folder.write("replies/readIds.json", R"({"$use": "clubs/*tid"})");
    LocalServer server(folder);
    EXPECT_EQ(server.payload("DOZID.readIds"), Value::list({1, 2}));
    // First a known file changes, then a new one appears. Both must show in the list of ids.
    for (const auto& [file, ids] : {std::pair("b", Value::list({1, 5})), std::pair("c", Value::list({1, 5, 5}))}) {
        // Lets the server's pause between looks for changes pass, so the next call has to notice
        // the file.
        std::this_thread::sleep_for(ReplyFiles::pauseBeforeChanges);
        folder.write(QString("replies/clubs/%1.json").arg(file), R"({"tid": 5})");
        EXPECT_EQ(server.payload("DOZID.readIds"), ids);
    }
}

TEST(ReplyFileTest, aSituationLiesOverTheOrdinaryOnes)
{
    const ServerFolder folder = league();
    folder.write("replies/readIt.json", R"({"$args": {"no": 1}, "all": ["{clubs/a/tid}", "{world/purse/money}", 0]})");
    // Inside a situation, $use with the file's own name means the ordinary reply and is no circle.
    // The key "all/2" replaces the third item.
    folder.write("situations/late/readIt.json", R"({"$use": "readIt", "all/2": 9})");
    folder.write("situations/late/clubs/a.json", R"({"tid": 7})");
    folder.write("situations/late/world/purse.json", R"({"money": 8})");
    LocalServer server(folder);
    const Value ordinary = Value::list({1, 30, 0});
    EXPECT_EQ(server.payload("DOZID.readIt")["all"], ordinary);
    server.setSituation("late");
    // The refused name leaves the situation "late" in force, as the next check shows.
    EXPECT_THROW(server.setSituation("../replies"), ServerFault);
    // The ordinary reply now draws on the situation's club and purse, which gives 7 and 8, and the
    // 9 comes from the overlay.
    EXPECT_EQ(server.payload("DOZID.readIt")["all"], Value::list({7, 8, 9}));
    // The overlay inherits $args, so perform() faults without the argument no, whereas payload()
    // answers without it.
    EXPECT_EQ(server.perform("DOZID.readIt").kind, CommandReply::Kind::Fault);
    server.setSituation("");
    EXPECT_EQ(server.payload("DOZID.readIt")["all"], ordinary);
}
