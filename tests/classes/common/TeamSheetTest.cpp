#include "classes/common/team/TeamSheet.h"
#include "classes/common/team/Strategy.h"
#include "social/TeamStatus.h"
#include "tests/classes/common/FamilyTest.h"

#include <QBuffer>

using testing::UnorderedElementsAre;

class TeamSheetTest : public FamilyTest {
protected:
    static Value member(const char* name, int position, int num, int level)
    {
        Value status = Value::record();
        for (const char* key : {"speed", "power", "stamina", "judgment", "mental", "cooperation", "pass",
                 "trap_rushout", "passcut_leadership", "strategy", "technique", "shoot_saving", "heading_sense",
                 "dribble_intuition", "tackle_pk"})
            status.set(key, level);
        return {{"name", name}, {"position", position}, {"num", num}, {"fit", 100}, {"status", status}};
    }

    Ref<TeamSheet> show(const char* symbol, const TeamProfile& team)
    {
        const Ref<TeamSheet> sheet = create<TeamSheet>(symbol);
        sheet->show(team);
        return sheet;
    }

    QStringList awaitedFiles() const
    {
        QStringList files;
        for (const auto& request : http->requests) {
            if (request)
                files.append(request->address.path().section("ptf/data", 1));
        }
        return files;
    }

    // The second player plays out of position.
    const Value members = Value::list({member("一郎", 0, 0, 12000), member("次郎", 3, 1, 2000)});
    const Value positions = Value::list({0, 7});
    const Value head{{"name", "浜田"}, {"country", "nihon"}, {"filename", "/coach.png"}, {"rate", 1}, {"basic", 100}};
    Value club{
        {"team", {{"name", "みなと"}, {"galaxy_id", 2200003}, {"galaxy_rank", 5}, {"rank", 2}, {"home_power", 800}}},
        {"head", head}, {"strategy", {{"name", "ノーマルタイプ"}}},
        {"formation", {{"name", "4-4-2"}, {"filename", "/442.png"}}}, {"stamem", members},
        {"default_positions", positions}};
};

TEST_F(TeamSheetTest, eachShapeOfReplyComesToItsValuesAndLeague)
{
    Value entry = club;
    entry.remove("default_positions");
    entry.edit("team").set("default_positions", positions);
    const Value cup{{"team", {{"head", head}}}, {"players", members}, {"default_positions", positions}};
    const int total = getTotalTeamStatus(members, head, positions).total();
    const struct {
        TeamProfile team;
        const char* league;
        int total;
    } cases[] = {{TeamProfile::ofInformation(club), "リーグ B3", total},
        {TeamProfile::ofComparison(club), "リーグ B3（5位）", total + 800},
        {TeamProfile::ofEntry(entry), "リーグ B3（2位）", total}, {TeamProfile::ofCup(cup), "", total}};
    for (const auto& [team, league, sum] : cases) {
        const Ref<TeamSheet> sheet = show("TeamMatchSheet", team);
        EXPECT_EQ(text(sheet, "leagueTxt"), league);
        EXPECT_EQ(text(sheet, "total.totalTxt"), QString::number(sum)) << league;
        EXPECT_EQ(text(sheet, "headTxt"), "浜田");
    }
}

TEST_F(TeamSheetTest, rowsShowGradesAndTheSlotsOrTheOwnPosition)
{
    TeamProfile team = TeamProfile::ofInformation(club);
    const Ref<TeamSheet> sheet = show("TeamCupSheet", team);
    EXPECT_EQ(text(sheet, "member.plist0.ofTxt"), "銀G");
    EXPECT_EQ(text(sheet, "member.plist1.nameTxt"), "次郎");
    EXPECT_EQ(symbolIn(sheet, "member.plist1.box"), "Position7");
    EXPECT_FALSE(sheet->part("member.plist2").visible());
    EXPECT_THAT(awaitedFiles(), testing::IsEmpty()) << "this sheet has no place for pictures";

    team.members.append(member("三郎", 5, 2, 100));
    sheet->show(team);
    EXPECT_TRUE(sheet->part("member.plist2").visible());
    EXPECT_EQ(symbolIn(sheet, "member.plist2.box"), "") << "a slot without a position";

    team.badges = TeamProfile::Badges::OwnPosition;
    sheet->show(team);
    EXPECT_EQ(symbolIn(sheet, "member.plist1.box"), "Position3");
}

TEST_F(TeamSheetTest, nothingOfTheTeamBeforeStays)
{
    const Ref<TeamSheet> sheet = show("TeamEntrySheet", TeamProfile::ofEntry(club));
    EXPECT_EQ(symbolIn(sheet, "flagBox"), "nihon");
    EXPECT_THAT(awaitedFiles(), UnorderedElementsAre("/coach.png", "/442.png"));

    sheet->show(TeamProfile::ofEntry({{"head", {{"country", "どこか"}}}, {"strategy", {{"name", "なぞ"}}},
        {"formation", {{"filename", "/352.png"}}}, {"positions_count", {{"gk", 2}, {"cdf", "3"}}}}));
    EXPECT_EQ(symbolIn(sheet, "flagBox"), "");
    EXPECT_EQ(text(sheet, "cdfCountTxt") + text(sheet, "cfwCountTxt") + text(sheet, "countTxt"), "3人0人5人");
    ASSERT_THAT(awaitedFiles(), UnorderedElementsAre("/352.png"));

    QBuffer png;
    image(100, 100).save(&png, "PNG");
    http->answer({200, png.data()});
    const Clip& fbox = sheet->part("fbox");
    ASSERT_EQ(fbox.childCount(), 1) << "an unknown strategy has no arrows";
    EXPECT_EQ(fbox.bounds(), QRectF(0, 0, 370, 257));
}

TEST_F(TeamSheetTest, everyStrategyLiesOverTheFormation)
{
    TeamProfile team = TeamProfile::ofInformation(club);
    const Ref<TeamSheet> sheet = create<TeamSheet>("TeamMatchSheet");
    for (int id = 0; id < strategyCount; ++id) {
        team.strategy = {{"name", strategyName(id)}};
        sheet->show(team);
        const Clip* const overlay = dynamic_cast<Clip*>(sheet->part("formationMc.fbox").childAt(1));
        ASSERT_TRUE(overlay) << id;
        EXPECT_EQ(overlay->symbol()->name, "TeamStrategy" + strategyPictureNumber(id));
    }
    team.formation = {};
    sheet->show(team);
    EXPECT_FALSE(sheet->part("formationMc.fbox").childAt(1));
}

TEST_F(TeamSheetTest, bothKitsComeFromTheHomeKitsFolder)
{
    club.edit("team").set("home", {{"file_path", "/kit/"}, {"filename", "red"}});
    club.edit("team").set("away", {{"filename", "white"}});
    const Ref<TeamSheet> sheet = show("TeamGroundSheet", TeamProfile::ofInformation(club));
    EXPECT_THAT(awaitedFiles(), UnorderedElementsAre("/kit/body_red.png", "/kit/body_white.png"));
}
