#include "classes/movie/view/PageGame.h"

#include "info/OwnPlayer.h"
#include "runtime/Library.h"
#include "tests/harness/Game.h"

#include <gtest/gtest.h>

using namespace Config;

namespace {

constexpr int initFields = 475;
constexpr int playFields = 99;

MovieRecord record(int count, const std::map<int, QString>& given)
{
    QStringList fields(count, "0");
    for (const auto& [index, text] : given)
        fields[index] = text;
    return MovieRecord(fields.join(',').toUtf8());
}

class FieldViewTest : public testing::Test {
protected:
    FieldViewTest()
    {
        game.logIn();
        const Value players = game.server.payload("DOZID.writeLogin")["players"];
        iid = QString::number(players[0]["iid"].integer());
        const auto avatars = make<MovieTeamPlayerAvatarInfo>(players);
        game.waitFor([&] { return !avatars->load(); }, 10s);
        page = create<PageGame>();
        game.runtime.stage->addChild(page);
        page->init(MovieTeamsInfo(record(initFields, {{453, "red"}, {454, "pink"}})), avatars, art, true);
        page->kickOff(page);
        pitch = &game.part<Pitch>("field_mc");
    }

    // Moves the left team's first field player.
    Clip* step(PlayerState state, QPointF place)
    {
        play.players[0][1] = {state, place};
        page->updatePlay(play);
        game.runtime.runFrame();
        return pitch->player(0, 1).shownClip();
    }

    Game game{Game::usedDevice()};
    QString iid;
    FieldArt art;
    Ref<PageGame> page;
    Pitch* pitch;
    PlayInfo play{record(playFields, {})};
};

} // namespace

TEST(PlayerAnimationTest, followsStateMovementAndBall)
{
    struct Case {
        bool keeper;
        int state;
        QPointF step;
        double y;
        std::optional<AnimationChoice> expected;
    };
    const std::vector<Case> cases{
        {false, 16, {0, 0}, 0, {{GAME_ANIMATION_STAND, FacingRight}}},
        {false, 16, {0.1, 0}, 0, {{GAME_ANIMATION_WALK, FacingRight}}},
        {false, 16, {0, -1}, 0, {{GAME_ANIMATION_RUN, FacingLeft}}},
        {false, 1, {3, 0}, 0, {{GAME_ANIMATION_SHOOT, FacingLeft}}},
        {false, 8, {0, 2}, 0, {{GAME_ANIMATION_PASS_BACK, FacingRight}}},
        {false, 22, {2, 2}, 0, {{GAME_ANIMATION_TACKLE_FRONT, FacingRight}}},
        {false, 24, {0, 0}, 390, {{GAME_ANIMATION_THROWIN_BACK, FacingLeft, true}}},
        {false, 25, {0, 0}, 391, {{GAME_ANIMATION_THROWIN_FRONT, FacingLeft}}},
        {false, 35, {1, 0}, 0, {{GAME_ANIMATION_TRAP, FacingRight}}},
        {false, 49, {1, 0}, 0, {}},
        {true, 33, {0, 0}, 0, {{GAME_ANIMATION_GK_DIVE_TEMAE, FacingLeft}}},
        {true, 39, {0, 0}, 0, {{GAME_ANIMATION_GK_DIVE_OKU, FacingLeft}}},
        {true, 31, {-0.5, 0}, 0, {{GAME_ANIMATION_GK_STEP, FacingLeft}}},
        {true, 99, {-5, 0}, 0, {{GAME_ANIMATION_GK_STAND, FacingRight}}},
    };
    for (const Case& c : cases) {
        const PlayerMoment moment{PlayerState(c.state), FacingLeft, {100, c.y}, c.step, 200, 0};
        EXPECT_EQ(c.keeper ? getGKAnimType(moment) : getPlayerAnimType(moment), c.expected) << "state " << c.state;
    }
}

TEST_F(FieldViewTest, hairIsNeverOfAnotherColour)
{
    const QColor red("#cf4a2c");
    const QColor brown("#8a4b24");
    const int redHead = lookOf(0, red, {}).hair;
    for (int number = 1; number < 2 * PLAYER_NUM; ++number) {
        EXPECT_EQ(lookOf(number, red, {}).hair, redHead);
        EXPECT_NE(lookOf(number, brown, {}).hair, redHead);
    }
}

TEST_F(FieldViewTest, aThrowIsHeldAndThenGoesOnWhereItStood)
{
    Clip* const throwIn = step(REQUEST_PLAYER_STATE_RUNTHROWIN, {300, 109});
    EXPECT_EQ(throwIn->symbol()->name, "Figure_throwin_back");
    const int held = throwIn->currentFrame();
    step(REQUEST_PLAYER_STATE_RUNTHROWIN, {300, 109});
    EXPECT_EQ(throwIn->currentFrame(), held);
    step(REQUEST_PLAYER_STATE_THROWIN, {300, 109});
    EXPECT_EQ(throwIn->currentFrame(), held + 1);

    Clip* const run = step(REQUEST_PLAYER_STATE_RUN, {305, 109});
    EXPECT_EQ(step(REQUEST_PLAYER_STATE_POSE, {290, 109}), run);
    EXPECT_EQ(run->scaleX(), -1);
    EXPECT_EQ(pitch->player(0, 1).x(), 290);
    EXPECT_EQ(throwIn->currentFrame(), held + 1);
}

TEST_F(FieldViewTest, theCameraKeepsToTheGroundAndComesBackFromTheWholeField)
{
    play.camera = {300, -800};
    page->updatePlay(play);
    const QTransform before = pitch->matrix();
    EXPECT_EQ(before, QTransform::fromTranslate(0, -616));
    page->fixMode();
    page->updatePlay(play);
    EXPECT_EQ(pitch->matrix(), QTransform::fromScale(0.38, 0.325));
    page->fixMode();
    EXPECT_EQ(pitch->matrix(), before);

    play.camera = {-2000, -2000};
    page->updatePlay(play);
    for (const double zoom : {-9.0, 0.5, 9.0}) {
        page->scaleField(zoom);
        const QRectF ground = pitch->stageMatrix().mapRect(pitch->part("ground").window());
        EXPECT_TRUE(ground.contains(QRectF(0, 0, 1064, stageHeight))) << zoom;
    }
}

TEST_F(FieldViewTest, nothingCoversTheNearTouchline)
{
    const QPointF touchline(750, 889);
    const double firstCover = page->part("playerInfo").y(); // the commentator's line is lower
    play.camera = {0, -2000};
    page->updatePlay(play);
    EXPECT_LT(pitch->stageMatrix().map(touchline).y(), firstCover);
    page->fixMode();
    EXPECT_LT(pitch->stageMatrix().map(touchline).y(), firstCover);
}

TEST_F(FieldViewTest, whereFiguresAreTinyOnlyTheUserAndTheHolderOfTheBallAreNamed)
{
    page->removeFromParent();
    page = create<PageGame>();
    game.runtime.stage->addChild(page);
    const MovieTeamsInfo teams(record(initFields, {{6, "1"}, {26, "2"}, {46, "3"}}));
    OwnPlayer::instance().iid = 1;
    page->init(teams, make<MovieTeamPlayerAvatarInfo>(Value()), art, true);
    page->kickOff(page);
    page->updatePlayer({Eleven<QString>{"葉山", "風間", "水野"}});
    page->updateBallInfo(BallInfo(record(6, {{1, "風間 翔"}, {5, "2"}})));
    const auto named = [&] {
        QString names;
        for (int slot = 0; slot < 3; ++slot) {
            const Player& player = game.part<Pitch>("field_mc").player(0, slot);
            names += player.part("tag").visible() ? player.part<TextField>("tag.name_mc").text() : "-";
        }
        return names;
    };
    const auto nameSize = [&] { return game.part<Pitch>("field_mc").player(0, 0).part("tag").stageMatrix().m22(); };
    const double usualSize = nameSize();
    EXPECT_EQ(named(), "葉山風間水野");
    page->scaleField(-9);
    EXPECT_EQ(named(), "葉山風間-") << "from far above";
    EXPECT_NEAR(nameSize(), usualSize, 1e-9);
    page->scaleField(1);
    EXPECT_EQ(named(), "葉山風間水野");
    page->fixMode();
    EXPECT_EQ(named(), "葉山風間-");
    page->replacePlayer(ReplacePlayerInfo(record(9, {{2, "4"}, {6, "1"}})));
    page->replacePlayer(ReplacePlayerInfo(record(9, {{2, "1"}, {6, "3"}})));
    page->resume();
    page->updatePlayer({Eleven<QString>{"星", "風間", "葉山"}});
    EXPECT_EQ(named(), "-風間葉山") << "after two substitutions";

    page->fixMode();
    play.players[0][0].place = {100, 100};
    play.players[0][1].place = play.players[0][2].place = {300, 200};
    page->updatePlay(play);
    EXPECT_EQ(named(), "星-葉山") << "no name lies on the user's own";
}

TEST_F(FieldViewTest, theSecondHalfFindsTheGroundPainted)
{
    const qint64 painted = art.ground->image().cacheKey();
    page->removeFromParent();
    page = create<PageGame>();
    game.runtime.stage->addChild(page);
    page->init(MovieTeamsInfo(record(initFields, {})), make<MovieTeamPlayerAvatarInfo>(Value()), art, false);
    page->kickOff(page);
    game.wait(3s);
    EXPECT_EQ(art.ground->parent(), &game.part("field_mc.ground"));
    EXPECT_EQ(art.ground->image().cacheKey(), painted);
}

TEST_F(FieldViewTest, whatIsLowerStandsInFront)
{
    play.players[1][4].place = {300, 200};
    for (const double y : {210, 190}) {
        step(REQUEST_PLAYER_STATE_RUN, {300, y});
        EXPECT_EQ(pitch->childIndex(&pitch->player(0, 1)) > pitch->childIndex(&pitch->player(1, 4)), y > 200);
    }
    EXPECT_EQ(pitch->childAt(0)->name(), "ground");
}

TEST_F(FieldViewTest, figuresWearTheirKitAndAnUnknownOneIsBlue)
{
    const auto shows = [this](int team, QRgb shirt) {
        const QImage image = pitch->player(team, 1).snapshot({200, 200}, {100, 180}, 2);
        const auto* const pixels = reinterpret_cast<const QRgb*>(image.constBits());
        return std::count(pixels, pixels + image.width() * image.height(), shirt) > 0;
    };
    page->updatePlay(play);
    EXPECT_TRUE(shows(0, 0xffee3044));
    EXPECT_FALSE(shows(0, 0xff2277f0));
    EXPECT_TRUE(shows(1, 0xff2277f0));
}

TEST_F(FieldViewTest, theShootOutBoardShowsTheLastFiveKicksAndCountsAll)
{
    EXPECT_FALSE(game.shows("pkScoreBoard"));
    page->initPKScore();
    page->updatePKScore({readKicks(record(3, {{1, "2 2 1 2 2 7 2 "}, {2, "1 2 2 2 2 1"}}))});
    const auto row = [this](const QString& side) {
        QString marks;
        for (int slot = 1; slot <= 5; ++slot) {
            const QString path = QString("pkScoreBoard.p%1.%2_").arg(slot).arg(side);
            marks += game.shows(path + "maru") ? "o" : game.shows(path + "batsu") ? "x" : "-";
        }
        return marks + game.text("pkScoreBoard." + side + "_txt");
    };
    EXPECT_EQ(row("blue"), "xoo-o5");
    EXPECT_EQ(row("red"), "ooox-4");
}

TEST_F(FieldViewTest, aCutInKeepsAwayFromTheGoalThatTheBallIsAt)
{
    for (const double ballX : {200, 1300}) {
        play.ball = {ballX, 499};
        page->updatePlay(play);
        page->updatePlayerAction(ActionInfo(record(7, {{1, "shoot"}, {6, iid}})));
        game.wait(0.5s);
        const QTransform name = game.part<TextField>("PlayerActionOffense.nameTxt").stageMatrix();
        EXPECT_EQ(name.dx() < stageWidth / 2, ballX > 750);
        EXPECT_GT(name.m11(), 0);
        game.wait(1.1s);
    }
}

TEST_F(FieldViewTest, anActionShowsWhatItHasAFigureAndAnAvatarFor)
{
    struct Case {
        QString type, figure, iid;
        bool popUp, cutIn;
    };
    const std::vector<Case> cases{{"shoot", "12", iid, true, true}, {"shoot", "22", iid, false, true},
        {"shoot", "12", "0", true, false}, {"feint", "12", iid, false, false}};
    for (const Case& c : cases) {
        page->updatePlayerAction(ActionInfo(record(7, {{1, c.type}, {4, c.figure}, {6, c.iid}})));
        game.wait(0.5s);
        EXPECT_EQ(pitch->player(1, 1).part("popUpBase").childCount(), c.popUp);
        EXPECT_EQ(game.shows("PlayerActionOffense"), c.cutIn);
        game.wait(1.1s);
    }
    EXPECT_EQ(game.part("gameWindowBase.fieldBase").childCount(), 0);
}
