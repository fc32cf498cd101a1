// Plays a new user's first day with taps alone, over real HTTP. Then the game and the server start again, and all must
// be as the user left it.
#include "classes/common/equipment/TilePager.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/ui/RowList.h"
#include "runtime/Picture.h"
#include "runtime/TextField.h"
#include "server/HttpServer.h"
#include "tests/harness/AwaitedHttp.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <gmock/gmock.h>

namespace {

constexpr int drinkPrice = 540; // for five
constexpr int gachaPrice = 200;
const QString drink = "アタックドリンク【所持数：13】"; // everybody begins with eight
const QString tactic = "シュート重視";
const QString greeting = "はじめまして！";

QList<QImage> picturesIn(const DisplayObject& object)
{
    if (const auto* const picture = dynamic_cast<const Picture*>(&object))
        return {picture->image()};
    QList<QImage> pictures;
    if (const auto* const container = dynamic_cast<const Container*>(&object)) {
        for (int i = 0; i < container->childCount(); ++i)
            pictures += picturesIn(*container->childAt(i));
    }
    return pictures;
}

// Each part of the day begins and ends at home.
class DayOfPlayTest : public testing::Test {
protected:
    DayOfPlayTest()
    {
        Platform::instance().http = _http;
        startServerAndGame();
    }

    void TearDown() override { EXPECT_THAT(_http->failures, testing::IsEmpty()); }

    void startServerAndGame()
    {
        _address.reset();
        _server.emplace();
        _server->setSituation("new-day");
        _server->keepWorldIn(_serverFolder.filePath("world.json"));
        _address.emplace(*_server);
        Settings::instance().setBaseUrl(_address->address().toString());
        _game.restart();
    }

    void signUp()
    {
        go("tap:titleMc until:StartOpening wait:4 tap:568,320 type:unameTxt=ひかり tap:nextBtn");
        go("tap:pos03Btn tap:nextBtn tap:list2.btn tap:startBtn until:StartConference wait:3 tap:568,320");
        go("until:Tutorial");
        while (_game.shows("Tutorial"))
            go("tap:Tutorial.rightBtn");
        go("tap:GroundLoginBonusList.closeBtn tap:GroundLoginBonusList.closeBtn tap:GroundLoginBonus.startBtn");
    }

    void logIn() { go("tap:titleMc until:GroundTop wait:3"); }

    void practise()
    {
        go("tap:SoccerMenu.practiceBtn tap:TrainingTopPage1.practiceBtn tap:answerBtn1 tap:button1 tap:okBtn");
        go("tap:basicBtn tap:nextBtn tap:startBtn");
        playBoard();
        go("tap:okBtn");
        tapHome(_game);
    }

    void buyDrinks()
    {
        go("tap:SoccerMenu.cityBtn tap:shopBtn tap:drinkBtn tap:568,300 tap:buyBtn tap:CityShopConfirm.buyBtn");
        EXPECT_EQ(_game.text("AlertBox.messageTxt"), "アタックドリンクを購入しました。");
        go("tap:AlertBox.button1");
        tapHome(_game);
    }

    void equipDrink()
    {
        go("tap:SoccerMenu.practiceBtn tap:skillDrinkBtn tap:drinkBtn tap:itemBtn2 tap:DrinkTile.box tap:changeBtn");
        tapHome(_game);
    }

    QString pullGacha()
    {
        go("tap:SoccerMenu.cityBtn tap:gachaBtn tap:qnSkillGachaBtn tap:gacha1Btn tap:confirm.gachaBtn");
        go("until:CityGachaPull.display");
        const QString prize = _game.text("CityGachaPull.loaderBox.txt");
        go("tap:568,320");
        tapHome(_game);
        return prize;
    }

    void changeClothes()
    {
        go("tap:SoccerMenu.charaBox tap:fashionBtn tap:uniformBtn wait:1.1 tap:fashion0Btn wait:1.2 tap:decideBtn");
        go("tap:AlertBox.button1");
        tapHome(_game);
    }

    void prepareMatch()
    {
        go("tap:stamemDecisionBtn tap:strategyBtn tap:selfBtn tap:StrategyScreen.rightBtn tap:changeBtn");
        go("tap:AlertBox.button1");
        tapHome(_game);
    }

    void watchMatch()
    {
        _server->setSituation("finished"); // the evening has come
        go("tap:SoccerMenu.gameBtn tap:GameTop.movieBtn tap:AlertBox.button1 until:GameStartLogo tap:speedMC");
        go("until:GameEvalMC wait:1");
        EXPECT_EQ(
            texts("GameEvalMC", {"lTeamNameTxt", "lscoreTxt", "rscoreTxt", "rTeamNameTxt"}), "青葉FC 2 1 みなとSC");
        EXPECT_EQ(_game.text("GameEvalMC.rList.p1.nameTxt"), "ひかり");
        tapHome(_game);
    }

    void post()
    {
        go("tap:clubHouseBtn tap:topicBtn type:field.msgTxt=" + greeting + " tap:commentBtn tap:AlertBox.button1");
        tapHome(_game);
    }

    // These read what the screens show.

    QString whoIsAtHome() const { return texts("GroundTop", {"userNameTxt", "teamNameTxt"}); }
    QString statuses() const { return texts("GroundTop.status", {"literacyTxt", "ofTxt", "dfTxt", "mentalTxt"}); }
    QList<QImage> look() const { return picturesIn(_game.part<DisplayObject>("SoccerMenu.charaBox")); }

    QString awards() { return readAt("tap:SoccerMenu.charaBox", "GroundCharacterDetailTop", {"momTxt", "kgoalTxt"}); }

    int balance()
    {
        return readAt("tap:SoccerMenu.cityBtn tap:shopBtn tap:drinkBtn", "CityShopGoods", {"moneyTxt"})
            .remove("QN$")
            .toInt();
    }

    QString thirdDrinkSlot()
    {
        return readAt("tap:SoccerMenu.practiceBtn tap:skillDrinkBtn tap:drinkBtn", "itemBtn2", {"nameTxt", "countTxt"})
            .remove(' ');
    }

    QStringList skillCards()
    {
        go("tap:SoccerMenu.practiceBtn tap:skillDrinkBtn tap:skillBtn tap:skillBtn2");
        QStringList names;
        for (const Value& card : _game.part<TilePager>("SkillSelect.tilesMc").items())
            names += card["name"].text();
        tapHome(_game);
        return names;
    }

    QString ownTactic()
    {
        return readAt("tap:stamemDecisionBtn tap:strategyBtn tap:selfBtn", "StrategyScreen", {"nameTxt"});
    }

    QString latestPost()
    {
        go("tap:clubHouseBtn tap:topicBtn");
        Clip& bubble = dynamic_cast<Clip&>(*_game.part<RowList>("CommentBoard.box").row(0)->childAt(0));
        const QString shown = bubble.part<TextField>("nameTxt").text() + ' ' + bubble.part<TextField>("msgTxt").text();
        tapHome(_game);
        return shown;
    }

private:
    void go(const QString& steps) { takeSteps(_game, steps.split(' ')); }

    // Rolls the dice and plays whatever the squares bring until the result is shown.
    void playBoard()
    {
        const QStringList controls{"pBtn", "tapBtn", "diceBtn"};
        constexpr int mostTries = 120;
        for (int i = 0; !_game.reaches("okBtn"); ++i) {
            if (i == mostTries)
                throw StepError("the board does not end");
            const auto control = std::ranges::find_if(controls, [this](auto& name) { return _game.reaches(name); });
            go(control == controls.end() ? "wait:1" : "tap:" + *control);
        }
    }

    QString texts(const QString& part, const QStringList& fields) const
    {
        QStringList shown;
        for (const QString& field : fields)
            shown += _game.text(part + '.' + field);
        return shown.join(' ');
    }

    QString readAt(const QString& steps, const QString& part, const QStringList& fields)
    {
        go(steps);
        const QString shown = texts(part, fields);
        tapHome(_game);
        return shown;
    }

    const QTemporaryDir _serverFolder;
    std::optional<LocalServer> _server;
    std::optional<HttpServer> _address;
    const Ref<AwaitedHttp> _http = make<AwaitedHttp>();
    Game _game;
};

TEST_F(DayOfPlayTest, allIsAsItWasLeftAfterARestart)
{
    signUp();
    EXPECT_EQ(whoIsAtHome(), "ひかり みなとSC");
    EXPECT_EQ(awards(), "0 0");

    const QString untrained = statuses();
    practise();
    EXPECT_NE(statuses(), untrained);

    const int money = balance();
    buyDrinks();
    equipDrink();
    EXPECT_EQ(thirdDrinkSlot(), drink);

    QStringList cards = skillCards();
    cards += pullGacha();
    EXPECT_THAT(skillCards(), testing::UnorderedElementsAreArray(cards));
    EXPECT_EQ(balance(), money - drinkPrice - gachaPrice);

    const QList<QImage> oldLook = look();
    changeClothes();
    const QList<QImage> newLook = look();
    EXPECT_TRUE(newLook != oldLook);

    prepareMatch();
    EXPECT_EQ(ownTactic(), tactic);
    watchMatch();
    post();
    EXPECT_EQ(latestPost(), "ひかり " + greeting);
    const QString trained = statuses(); // the drink counts too

    startServerAndGame();
    logIn();
    EXPECT_EQ(whoIsAtHome(), "ひかり みなとSC");
    EXPECT_EQ(statuses(), trained);
    EXPECT_TRUE(look() == newLook);
    EXPECT_EQ(balance(), money - drinkPrice - gachaPrice); // and no second login bonus
    EXPECT_EQ(thirdDrinkSlot(), drink);
    EXPECT_THAT(skillCards(), testing::UnorderedElementsAreArray(cards));
    EXPECT_EQ(ownTactic(), tactic);
    EXPECT_EQ(latestPost(), "ひかり " + greeting);
}

} // namespace
