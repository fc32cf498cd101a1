// The player card, and the screens that open from it.
#include "chara/Avatar.h"
#include "classes/ground/card/LoginAge.h"
#include "classes/ground/trophy/Trophies.h"
#include "info/GroundInformation.h"
#include "qn/ui/RowList.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <QDateTime>

#include <gtest/gtest.h>

class PlayerCardTest : public testing::Test {
protected:
    static constexpr int user = 50001, mate = 50002, defaultPlayer = 50009;

    void tap(const QString& part)
    {
        game.tap(part);
        game.settle();
    }

    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }

    QString texts(const QString& holder, const QString& fields) const
    {
        QStringList shown;
        for (const QString& field : fields.split(' '))
            shown += game.text(holder + '.' + field + "Txt");
        return shown.join(' ');
    }

    // Opens this player's card: the home takes the id from its reply.
    void openCard(int iid)
    {
        game.line->change("DOZID.readGroundInfo", [=](Value& home) { home.edit("player").set("iid", iid); });
        game.logIn();
        game.settle();
        tap("SoccerMenu.charaBox");
    }

    QString buttons() const
    {
        QStringList shown;
        for (const QString name : {"status", "trophy", "userBoard", "profile", "skill", "fashion", "friendList",
                 "selectedPlayer", "friend", "dismissal", "drink", "reset"}) {
            if (game.shows("GroundCharacterDetailTop." + name + "Btn"))
                shown += name;
        }
        return shown.join(' ');
    }

    QString buttonsInAnotherClub()
    {
        tap("GroundCharacterDetail.closeBtn");
        GroundInformation::instance().myteam = false;
        tap("SoccerMenu.charaBox");
        return buttons();
    }

    // The first drink's counts: what the default player has and is about to get, and what the user keeps.
    QString firstKind() const
    {
        const Clip& row = *game.part<RowList>("GroundGiveDrink.box").row(0);
        const auto text = [&](const char* side, const char* field) {
            return static_cast<Clip*>(row.part(side).childAt(0))->part<TextField>(field).text();
        };
        return text("npc1", "countTxt") + text("npc1", "giveTxt") + ' ' + text("user1", "countTxt");
    }

    void editProfile(const QString& text, const QString& answer)
    {
        tap("profileBtn");
        game.type("prTxt", text);
        tap(answer);
    }

    Game game{Game::usedDevice()};
};

TEST_F(PlayerCardTest, ofTheUserKeepsAProfileThatCouldNotBeSaved)
{
    openCard(user);
    EXPECT_EQ(buttons(), "status trophy userBoard profile skill fashion friendList selectedPlayer");
    EXPECT_EQ(game.text("GroundCharacterDetailTop.perTxt"), "42.8%");
    editProfile("はじめまして", "AlertBox.button1");
    editProfile("やめます", "AlertBox.button2");
    EXPECT_EQ(game.text("prTxt"), "はじめまして");

    game.server.answerStatus("DOZID.writeChangeTeamPlayerProfile", 18);
    editProfile("だめな言葉", "AlertBox.button1");
    tap("AlertBox.button1");
    EXPECT_EQ(game.text("prTxt"), "だめな言葉");
    tap("profileBtn");
    EXPECT_EQ(game.text("prTxt"), "だめな言葉");
    game.runtime.closeKeyboard(nullptr);
    tap("AlertBox.button2");
    EXPECT_EQ(game.text("prTxt"), "はじめまして");

    tap("GroundCharacterDetail.closeBtn");
    tap("SoccerMenu.charaBox");
    EXPECT_EQ(game.text("prTxt"), "はじめまして");
}

TEST_F(PlayerCardTest, ofAnotherUserHidesHighValues)
{
    game.line->change("DOZID.readTeamPlayer", [](Value& player) { player.edit("status").set("power", 38000); });
    openCard(mate);
    EXPECT_EQ(buttons(), "status trophy userBoard friend dismissal");
    EXPECT_EQ(buttonsInAnotherClub(), "status trophy userBoard friend");
    tap("statusBtn");
    EXPECT_EQ(game.text("power.valueTxt") + game.text("power.rankTxt"), "銀河S");
}

TEST_F(PlayerCardTest, ofADefaultPlayerHandsOverNoMoreDrinksThanTheUserHas)
{
    openCard(defaultPlayer);
    EXPECT_EQ(buttons(), "status drink reset");
    tap("drinkBtn");
    tap("giveDrinkBtn");
    const QPointF tenOfTheFirstKind(741, 250);
    for (int i = 0; i < 2; ++i) {
        game.tapAt(tenOfTheFirstKind);
        game.settle();
    }
    EXPECT_EQ(firstKind(), "0+8 0");
    tap("giveBtn");
    tap("AlertBox.button1");
    game.server.refuse("DOZID.readUserDrinkListForNpc", "");
    tap("AlertBox.button1");
    tap("AlertBox.button1");
    EXPECT_EQ(firstKind(), "8 0") << "also where the lists cannot be read again";
    tap("GroundGiveDrink.returnBtn");
    tap("GroundCharacterDetailNpcEquip.returnBtn");
    EXPECT_EQ(buttonsInAnotherClub(), "status");
}

TEST_F(PlayerCardTest, aTrophyThatIsHeldTellsItsAward)
{
    openCard(user);
    tap("trophyBtn");
    tap("goal2");
    EXPECT_EQ(game.text("GroundTrophyDetail.nameTxt") + game.text("GroundTrophyDetail.countTxt"), "2位2回");
    tap("assist2");
    EXPECT_EQ(game.text("GroundTrophyDetail.leagueTxt"), "アシストランキング");
    tap("gk1");
    EXPECT_FALSE(game.shows("GroundTrophyDetail"));
}

TEST_F(PlayerCardTest, theBubbleHidesNeitherItsTrophyNorTheTitle)
{
    take("road:card/trophies");
    for (const QString name : {"goal1", "dmf3"}) {
        tap(name);
        const Container& trophy = game.part<Container>(name);
        const DisplayObject& bubble = game.part("GroundTrophyDetail");
        const double tall = trophy.childAt(0)->height();
        EXPECT_TRUE(bubble.y() > 50 || bubble.y() < -tall - 50) << bubble.y();
        EXPECT_GT(trophy.y() + bubble.y(), 130);
    }
}

TEST_F(PlayerCardTest, tellsTheAgeOfALoginInWholeDays)
{
    const Value player{{"latest_login_date", "2024-01-10 09:05:00"}};
    const qint64 login = QDateTime({2024, 1, 10}, {9, 5}).toMSecsSinceEpoch();
    constexpr qint64 day = 86'400'000;
    const std::pair<qint64, const char*> ages[] = {{-1, "09:05"}, {day - 1, "09:05"}, {day, "1日前"},
        {2 * day - 1, "1日前"}, {2 * day, "2日前"}, {3 * day - 1, "2日前"}, {3 * day, "3日前以上"}};
    for (const auto& [age, text] : ages) {
        SocialInfo::instance().currentTime = login + age;
        EXPECT_EQ(loginAgeText(player), text) << age;
    }
}

TEST_F(PlayerCardTest, showsWhatNewEquipmentAddsWithoutReadingAgain)
{
    const auto indices = [this] { return texts("GroundCharacterDetail.statusMc", "literacy of df mental"); };
    const auto statuses = [this] {
        take("tap:statusBtn");
        const QString shown = texts("GroundCharacterDetailStatus",
            "stamina.value speed.value power.value shoot_saving.value pass.value dribble_intuition.value");
        take("tap:GroundCharacterDetailStatus.returnBtn");
        return shown;
    };
    take("road:card/own");
    const QString indicesBefore = indices(), statusesBefore = statuses();
    take("tap:GroundCharacterDetailTop.skillBtn tap:GroundCharacterDetailEquip.skillBtn tap:skillBtn0 "
         "tap:tilesMc.rightBtn tap:SkillTile.box tap:changeBtn tap:returnBtn tap:GroundCharacterDetailEquip.returnBtn");
    const QString indicesAfter = indices(), statusesAfter = statuses();
    EXPECT_NE(indicesAfter, indicesBefore);
    EXPECT_NE(statusesAfter, statusesBefore);
    EXPECT_EQ(game.server.callsOf("DOZID.readTeamPlayer").size(), 1u);

    take("tap:GroundCharacterDetail.closeBtn tap:SoccerMenu.charaBox");
    EXPECT_EQ(indices(), indicesAfter);
    EXPECT_EQ(statuses(), statusesAfter);
}

TEST_F(PlayerCardTest, showsWhatALevelUpAddsAndADeletionTakes)
{
    const auto indices = [this] { return texts("GroundCharacterDetail.statusMc", "literacy of df mental"); };
    take("road:card/own");
    for (const QString change : {"tap:powerUpBtn tap:SkillPowerUp.decideBtn tap:SkillPowerUp.returnBtn",
             "tap:SkillTile.deleteBtn tap:SkillDelete.deleteBtn tap:AlertBox.button1"}) {
        SCOPED_TRACE(change.toStdString());
        const QString before = indices();
        take("tap:GroundCharacterDetailTop.skillBtn tap:GroundCharacterDetailEquip.skillBtn tap:skillBtn0 " + change
            + " tap:SkillSelect.returnBtn");
        const QString after = indices();
        EXPECT_NE(after, before);

        take("tap:GroundCharacterDetail.closeBtn tap:SoccerMenu.charaBox");
        EXPECT_EQ(indices(), after);
    }
}

// The server may have carried out a call whose answer was lost.
TEST_F(PlayerCardTest, readsAgainWhatAFailedCallMayHaveSpent)
{
    take("road:card/skills tap:skillBtn0 tap:powerUpBtn");
    const Value card = game.server.perform("DOZID.readUserEquipSkill").payload["skills"][0];
    game.server.perform("DOZID.writeLevelupUserSkill", {{"nid", card["nid"]}});
    take("fail:writeLevelupUserSkill=18 tap:SkillPowerUp.decideBtn tap:AlertBox.button1");
    EXPECT_EQ(game.text("SkillPowerUp.cpointTxt"), "1730");
    EXPECT_EQ(game.text("SkillPowerUp.nextTxt"), "150");

    game.restart();
    take("road:card/moved");
    EXPECT_EQ(firstKind(), "0+8 0");
    take("fail:writeGiveUserDrinkForNpc=refused tap:giveBtn tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(firstKind(), "0+8 0") << "nothing was given, and nothing is to be moved over again";
    const Value drinks = Value::list({{{"bid", 1}, {"count", 8}}});
    game.server.perform("DOZID.writeGiveUserDrinkForNpc", {{"iid", defaultPlayer}, {"drinks", drinks}});
    take("fail:writeGiveUserDrinkForNpc=18 tap:giveBtn tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(firstKind(), "8 0");
}

// The look is read in the background, while the user may open another card.
TEST_F(PlayerCardTest, theUsersNewLookIsNobodyElses)
{
    take("road:card/mate");
    const Container& box = game.part("GroundCharacterDetail.charaBox");
    const Avatar& figure = dynamic_cast<Avatar&>(*box.childAt(box.childCount() - 1));
    const QColor hair = figure.hairColor();
    GroundInformation::instance().changeAvatarDetail(
        game.server.perform("DOZID.readTeamPlayer", {{"iid", user}}).payload);
    game.settle();
    EXPECT_EQ(figure.hairColor(), hair);
}

TEST_F(PlayerCardTest, marksNoFourthPriorityFriend)
{
    const auto marksAfter = [this](std::initializer_list<int> rows) {
        const RowList& list = game.part<RowList>("GroundFriendList.box");
        for (const int row : rows) {
            game.tapAt(game.reachablePoint(list.row(row)->part("checkBtn")).value());
            game.settle();
        }
        QString marks;
        for (int row = 0; row < 4; ++row)
            marks += list.row(row)->part("checkBtn").currentFrame() == 2 ? 'x' : '-';
        return marks;
    };
    take("road:card/friends");
    EXPECT_EQ(marksAfter({0, 1}), "----");
    tap("decideBtn");
    EXPECT_TRUE(game.server.callsOf("DOZID.writeUserPriorityFriends").empty());
    EXPECT_EQ(marksAfter({0, 1, 2, 3}), "xxx-");
    EXPECT_EQ(marksAfter({0, 3}), "-xxx");
    tap("decideBtn");
    EXPECT_EQ(marksAfter({}), "xxx-");
}

TEST_F(PlayerCardTest, aDrinkThatTheDefaultPlayerLacksCannotBeMoved)
{
    take("length:readUserDrinkListForNpc.npc_drinks=1 road:card/moved");
    const Clip& row = *game.part<RowList>("GroundGiveDrink.box").row(0);
    const Clip& alone = *static_cast<Clip*>(row.part("user2").childAt(0));
    EXPECT_FALSE(alone.part("oneBtn").visible() || alone.part("tenBtn").visible());
    take("tap:giveBtn tap:AlertBox.button1");
    const Value drinks = game.server.callsOf("DOZID.writeGiveUserDrinkForNpc").at(0)["drinks"];
    ASSERT_EQ(drinks.size(), 1);
    EXPECT_EQ(drinks[0]["count"].integer(), 8);
}

TEST_F(PlayerCardTest, theTeamRecordSumsAllClassesOnBothPages)
{
    const QString all = "game win lost draw average mom kgoal kassist bdf bgk b11";
    take("set:readTeamResult.g.award.bestgk=5 login tap:clubHouseBtn tap:teamRecordBtn");
    EXPECT_EQ(texts("total", all), "117 78 22 17 66.6% 4 1 0 0 5 2");
    EXPECT_EQ(texts("leagueC", all), "29 14 9 6 48.2% 3回 0回 0回 0回 0回 1回");
    EXPECT_EQ(texts("leagueA", "game average"), "- -");
    tap("rightBtn");
    EXPECT_EQ(texts("GroundClubHouseTeamRecordMain2.total", all), "117 78 22 17 66.6% 4 1 0 0 5 2");
}

TEST_F(PlayerCardTest, ticketsForPuttingADefaultPlayerBackShowWhereTheyAreKnown)
{
    take("road:card/resetTickets");
    EXPECT_EQ(game.text("GroundCharacterReset.countTxt"), "1枚");
    take("scene:ground tap:SoccerMenu.charaBox tap:resetBtn");
    EXPECT_TRUE(game.shows("GroundCharacterReset.resetBtn"));
    EXPECT_FALSE(game.shows("GroundCharacterReset.countTxt"));
}

TEST_F(PlayerCardTest, theShopSellsTheTicketForPuttingADefaultPlayerBack)
{
    take("road:city/tickets tap:rightBtn tap:rightBtn tap:rightBtn tap:rightBtn tap:rightBtn tap:258,300 tap:buyBtn "
         "tap:CityShopConfirm.buyBtn");
    const Value club = game.server.payload("DOZID.readClubHouseInfo", {{"tid", 1024}});
    EXPECT_EQ(club["default_ticket_count"].integer(), 2);
}

TEST(TrophiesTest, haveTheirTextsAndCases)
{
    const std::pair<int, const char*> texts[] = {{111, "ギャラクシーリーグA MOM"}, {1002, "ギャラクシーリーグJ 準優勝"},
        {2305, "ベストDMFランキング 5位"}, {3001, "レイズカップ 優勝"}, {3111, "チャンピオンズカップ MVP"},
        {3117, "チャンピオンズカップ ポジション別"}};
    for (const auto& [id, text] : texts)
        EXPECT_EQ(getLeagueName(id) + ' ' + getTrophyName(id), text);

    struct Expected {
        int classes;
        size_t cases, classesInLastCase;
    };
    for (const auto [classes, cases, inLast] : {Expected{0, 4, 2}, {7, 5, 1}, {8, 5, 2}, {9, 6, 1}, {14, 6, 2}}) {
        EXPECT_EQ(leagueCases(classes).size(), cases) << classes;
        EXPECT_EQ(leagueCases(classes).back().rows.size(), inLast) << classes;
    }
}
