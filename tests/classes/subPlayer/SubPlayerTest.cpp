#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class SubPlayerTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    QString counts() const { return game.text("ticketTxt") + game.text("playerTxt"); }

    Game game;
};

TEST_F(SubPlayerTest, aCreationSendsWhatWasChosenAndCountsOnlyWhenItSucceeds)
{
    take("road:subPlayer/face type:unameTxt=ひかり tap:nextBtn tap:pos10Btn tap:pos04Btn");
    EXPECT_EQ(game.part<>("pos10Btn").currentFrame(), 1);
    take("fail:writeCreateSubPlayer=18 tap:nextBtn tap:AlertBox.button1 recover tap:nextBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "新規選手を作成しました。");
    take("tap:AlertBox.button1");
    EXPECT_EQ(counts(), "1枚3人");

    const std::vector<Value> calls = game.server.callsOf("DOZID.writeCreateSubPlayer");
    ASSERT_EQ(calls.size(), 2u);
    EXPECT_EQ(calls[0], calls[1]);
    const Value player = game.server.payload("DOZID.readMySubPlayers")["players"][2];
    EXPECT_EQ(player["name"].text(), "ひかり");
    EXPECT_EQ(player["position"].integer(), 4);
    EXPECT_EQ(player["is_man"].integer(), 0);
    EXPECT_EQ(player["face"]["bid"].integer(), 305);

    take("tap:createBtn type:unameTxt=x tap:nextBtn tap:SubPlayerCreate.returnBtn");
    EXPECT_EQ(counts(), "1枚3人");

    take("tap:createBtn type:unameTxt=y tap:nextBtn tap:nextBtn tap:AlertBox.button1 tap:createBtn");
    const Value last = game.server.callsOf("DOZID.writeCreateSubPlayer").back();
    EXPECT_EQ(last["position"].integer(), 0);
    EXPECT_EQ(last["is_man"].integer(), 1);
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "チケットが足りません。");
}

TEST_F(SubPlayerTest, aPlayerWhoseCreationGotNoAnswerIsFound)
{
    for (const bool isCreated : {false, true}) {
        take("road:subPlayer/keeper fail:writeCreateSubPlayer=silence tap:nextBtn wait:1");
        if (isCreated) {
            const QString create = "DOZID.writeCreateSubPlayer";
            game.server.perform(create, game.server.callsOf(create).back());
        }
        take("wait:31 recover");
        EXPECT_EQ(game.text("AlertBox.messageTxt"),
            isCreated ? "新規選手を作成しました。" : "新規選手を作成できませんでした。");
        EXPECT_EQ(game.shows("InputUserData"), !isCreated);
        take("tap:AlertBox.button1");
        if (!isCreated)
            game.startOver();
    }
    EXPECT_EQ(counts(), "1枚3人");
}

TEST_F(SubPlayerTest, aDoubleTapOnTheMakersNextButtonSpendsNoTicket)
{
    take("road:subPlayer/maker type:unameTxt=x");
    const QPointF next = game.pointOn("nextBtn");
    game.tapAt(next);
    game.tapAt(next);
    game.wait(2s);
    EXPECT_TRUE(game.shows("InputUserData"));
    EXPECT_TRUE(game.server.callsOf("DOZID.writeCreateSubPlayer").empty());
}

TEST_F(SubPlayerTest, thePlayerOnShowBecomesTheMainOne)
{
    take("set:readMySubPlayers.players.1.position=0 road:subPlayer/players");
    QStringList record;
    for (const char* field : {"gameTxt", "perTxt", "goalTxt", "assistTxt", "passTxt", "cutTxt", "evalTxt", "fitTxt"})
        record += game.text(field);
    EXPECT_EQ(record.join(' '), "7 42.8% 0.42 0.28 16.85 1.28 6.4 78");

    take("drag:PlayerChoicePage=-60,0");
    EXPECT_EQ(game.text("perTxt") + ' ' + game.text("evalTxt"), "0% 0.0");
    take("tap:PlayerChoice.decideBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "選手を変更しました。");
    EXPECT_EQ(game.server.payload("DOZID.readGroundInfo")["player"]["name"].text(), "葉山 葵");

    take("tap:AlertBox.button1 tap:changeBtn");
    EXPECT_FALSE(game.shows("PlayerChoicePage.own"));
    take("drag:PlayerChoicePage=-60,0");
    EXPECT_TRUE(game.shows("PlayerChoicePage.own"));
}

TEST_F(SubPlayerTest, theSwitchOpensWhereItWasLeft)
{
    take("road:subPlayer/nobody");
    EXPECT_FALSE(game.shows("PlayerChoice.decideBtn"));
    take("tap:tab6 tap:PlayerChoice.returnBtn tap:changeBtn");
    EXPECT_EQ(game.text("PlayerChoicePage.nameTxt"), "葉山 葵");
}

TEST_F(SubPlayerTest, aHomeThatCouldNotBeReadLeadsThereToo)
{
    take("road:city/top fail:readGroundInfo=refused tap:groundBtn tap:AlertBox.button1 recover tap:charaChangeBtn");
    EXPECT_TRUE(game.shows("SubPlayerTop"));
}
