// Checks each road of tests/roads in a test of its own: --gtest_filter='Road.title/*'
#include "base/SourcePath.h"
#include "button/ButtonMotion.h"
#include "chara/ChatterCharacter.h"
#include "runtime/Picture.h"
#include "runtime/TextField.h"
#include "social/SocialInfo.h"
#include "tests/harness/Payments.h"
#include "tests/harness/Sight.h"
#include "tests/harness/Steps.h"
#include "tests/harness/Trials.h"
#include "tests/harness/WayHome.h"

#include <QTimer>

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::IsEmpty;
using testing::ThrowsMessage;

namespace {

class RoadTest : public testing::Test {
public:
    explicit RoadTest(Road road) : _road(std::move(road)) {}

    void TestBody() override
    {
        for (const QString& fault : checkRoad(_road))
            ADD_FAILURE() << fault.toStdString();
    }

private:
    const Road _road;
};

bool registerRoads() noexcept
try {
    for (const Road& road : allRoads()) {
        testing::RegisterTest("Road", qUtf8Printable(road.name), nullptr, nullptr, __FILE__, __LINE__,
            [road] { return new RoadTest(road); });
    }
    return true;
} catch (const std::exception&) { // the test below reports it
    return false;
}

const bool areRegistered = registerRoads();

} // namespace

TEST(RoadCheckTest, theFilesAreRead)
{
    EXPECT_FALSE(allRoads().empty());
    EXPECT_TRUE(areRegistered);
}

TEST(RoadCheckTest, aFaultIsToldWithItsRoadAndStep)
{
    const std::pair<const char*, const char*> cases[] = {
        {"road:nowhere", "there is no road some/nowhere"},
        {"tap:ruleBtn tap:soundBtn", "step 2 (tap:soundBtn): no finger can reach"},
        {"set:readHelpAgreement.contents=x tap:ruleBtn", "step 2 (tap:ruleBtn): the reply has no"},
        {"login set:readGoodsQNList.goods.0.filename=/no.png overlay:payment", "has no file /ptf/data/no.png"},
        {"login set:readGoodsQNList.goods.0.name=とてもとてもとてもとてもとてもとても長い名前 overlay:payment",
            "after step 3 (overlay:payment): the text PaymentMain.box.PaymentList.nameTxt"},
    };
    for (const auto& [line, told] : cases) {
        const std::string faults = checkRoad({"some/road", line}).join('\n').toStdString();
        EXPECT_THAT(faults, testing::AllOf(testing::StartsWith("road some/road, "), HasSubstr(told)));
    }
}

TEST(RoadCheckTest, aCommandWithoutAReplyIsTold)
{
    Game game;
    SocialInfo::instance().amfService({game.root.get(), [] {}}, {}, "DOZID.readNothing", {});
    EXPECT_THAT([&] { takeSteps(game, {"wait:1"}); }, ThrowsMessage<StepError>(HasSubstr("readNothing")));
}

TEST(RoadCheckTest, whatPilesUpIsTold)
{
    struct Forgotten : Object {};
    std::vector<Ref<Object>> pile;
    QTimer everyFrame;
    everyFrame.callOnTimeout([&] { pile.push_back(make<Forgotten>()); });
    everyFrame.start(0);
    EXPECT_THAT(checkRoad({"some/road", "login"}).join('\n').toStdString(), HasSubstr("Forgotten"));
}

TEST(RoadCheckTest, samplesAndLostLettersAreFound)
{
    Game game;
    game.runtime.library.load(QDir(sourcePath("tests/modules/Sample")));
    const Ref<Clip> badge = create("SampleBadge");
    TextField& field = badge->part<TextField>("txt");
    const auto faults = [&] { return faultsOfTexts(game).join('\n').toStdString(); };
    badge->setPosition(100, 100);
    game.runtime.stage->addChild(badge);
    EXPECT_THAT(faults(), HasSubstr("sample"));
    field.setText(field.text());
    EXPECT_EQ(faults(), "");
    badge->setX(0);
    EXPECT_THAT(faults(), HasSubstr("cut off"));
    badge->on(Event::Press, {badge.get(), [](const Event&) {}});
    EXPECT_EQ(faults(), "") << "it can be dragged";
    field.setText("1\n2");
    EXPECT_THAT(faults(), HasSubstr("too long for its box"));
}

TEST(RoadCheckTest, whatAnAdWouldHideIsFound)
{
    Game game(Game::usedDevice());
    takeSteps(game, {"road:game/top"});
    EXPECT_THAT(faultsUnderBanner(game), IsEmpty());
    ChatterCharacter& secretary = game.part<ChatterCharacter>("GameTop.secretary");
    secretary.onSpeak("今日も一日、がんばろうね。");
    secretary.setPosition(420, 130);
    const std::string faults = faultsUnderBanner(game).join('\n').toStdString();
    EXPECT_THAT(faults, HasSubstr("GameTop.secretary lies under the ad banner"));
    EXPECT_THAT(faults, HasSubstr("GameTop.secretary.txt lies under the ad banner"));
}

TEST(RoadCheckTest, aButtonThatPaysWhereADialogsButtonComesUpIsFound)
{
    const std::tuple<const char*, const char*, double> cases[]
        = {{"road:exchange/exchanged", "CityGiftExchange.box", 60}, {"road:payment/bought", "PaymentMain.box", -60}};
    for (const auto& [road, buttons, way] : cases) {
        Game game(Game::usedDevice());
        Payments payments(game);
        takeSteps(game, {road});
        EXPECT_THAT(payments.faults(), IsEmpty());
        Clip& box = game.part(buttons);
        box.setY(box.y() + way);
        EXPECT_THAT(payments.faults().join('\n').toStdString(), HasSubstr("pays"));
    }
}

TEST(RoadCheckTest, aScreenThatAnswersTapsButHasNoWayOutIsDead)
{
    Game game(Game::usedDevice());
    takeSteps(game, {"road:payment/shop"});
    game.part<ButtonMotion>("PaymentMain.closeBtn").onExecute({});
    EXPECT_THAT([&] { tapHome(game); }, ThrowsMessage<std::runtime_error>(HasSubstr("does not lead home")));
}

TEST(RoadCheckTest, theWayHomeLeadsThroughAFormThatWantsAName)
{
    Game game(Game::usedDevice());
    game.logIn();
    const Ref<Container> form = make<Container>();
    const Ref<TextField> name = make<TextField>(TextStyle(), QRectF(0, 0, 200, 60));
    const Ref<Clip> button = create("BackButton");
    form->addChild(make<Picture>(game.picture()));
    form->addChild(name);
    form->addChild(button);
    name->setInput(true);
    button->setPosition(500, 300);
    const auto decide = [&](const Event&) { form->setVisible(name->text().isEmpty()); };
    button->on(Event::Tap, {form.get(), decide});
    game.runtime.stage->addChild(form);
    tapHome(game);
    EXPECT_FALSE(form->visible());
}
