// The player card, and the screens that open from it.
#include "classes/ground/trophy/Trophies.h"
#include "info/GroundInformation.h"
#include "qn/ui/RowList.h"
#include "tests/harness/Game.h"

#include <gtest/gtest.h>

class PlayerCard : public testing::Test {
protected:
    static constexpr int user = 50001, mate = 50002, defaultPlayer = 50009;

    void tap(const QString& part)
    {
        game.tap(part);
        game.settle();
    }

    // The home opens the card of whom its reply names.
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

    // Of the drinks: what the default player has and is about to get, and what the user keeps.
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

    Game game;
};

TEST_F(PlayerCard, OfTheUserKeepsOnlyAProfileThatWasSaved)
{
    openCard(user);
    EXPECT_EQ(buttons(), "status trophy userBoard profile skill fashion friendList selectedPlayer");
    EXPECT_EQ(game.text("GroundCharacterDetailTop.perTxt"), "42.8%");
    editProfile("はじめまして", "AlertBox.button1");
    editProfile("やめます", "AlertBox.button2");
    EXPECT_EQ(game.text("prTxt"), "はじめまして");

    game.server.refuse("DOZID.writeChangeTeamPlayerProfile", "使えない言葉です。");
    editProfile("だめな言葉", "AlertBox.button1");
    tap("AlertBox.button1");
    EXPECT_EQ(game.text("prTxt"), "はじめまして");

    tap("GroundCharacterDetail.closeBtn");
    tap("SoccerMenu.charaBox");
    EXPECT_EQ(game.text("prTxt"), "はじめまして");
}

TEST_F(PlayerCard, OfAnotherUserHidesHighValues)
{
    game.line->change("DOZID.readTeamPlayer", [](Value& player) { player.edit("status").set("power", 38000); });
    openCard(mate);
    EXPECT_EQ(buttons(), "status trophy userBoard friend dismissal");
    EXPECT_EQ(buttonsInAnotherClub(), "status trophy userBoard friend");
    tap("statusBtn");
    EXPECT_EQ(game.text("power.valueTxt") + game.text("power.rankTxt"), "銀河S");
}

TEST_F(PlayerCard, OfADefaultPlayerHandsOverNoMoreDrinksThanTheUserHas)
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
    tap("AlertBox.button1");
    EXPECT_EQ(firstKind(), "8 0");
    tap("GroundGiveDrink.returnBtn");
    tap("GroundCharacterDetailNpcEquip.returnBtn");
    EXPECT_EQ(buttonsInAnotherClub(), "status");
}

TEST_F(PlayerCard, ATrophyThatIsHeldTellsItsAward)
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

TEST(Trophies, HaveTheirTextsAndCases)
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
