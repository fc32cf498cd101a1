#include "chara/Avatar.h"
#include "base/SourcePath.h"
#include "chara/AvatarMini.h"
#include "server/LocalServer.h"
#include "tests/harness/StageTest.h"

#include <QBuffer>

#include <set>

using testing::ElementsAre;

namespace {

Value item(const QString& folder, const QString& filename, const Value& bid = 1)
{
    return {{"path", '/' + folder + '/'}, {"filename", filename}, {"filename_back", filename + "back"}, {"bid", bid}};
}

// Collects the pictures of a display tree, each only once.
void collect(const DisplayObject* object, std::set<qint64>& pictures)
{
    if (const Picture* const picture = dynamic_cast<const Picture*>(object))
        pictures.insert(picture->image().cacheKey());
    const Container* const container = dynamic_cast<const Container*>(object);
    for (int i = 0; container && i < container->childCount(); ++i)
        collect(container->childAt(i), pictures);
}

int visibleFace(const Clip& pose)
{
    const Clip& head = dynamic_cast<const Clip&>(*pose.part<>("main.faceFront").childAt(0));
    int face = -1;
    for (int i = 0; i < 6; ++i) {
        if (head.part<>("face" + QString::number(i)).visible())
            face = face < 0 ? i : 100;
    }
    return face;
}

} // namespace

class AvatarTest : public StageTest {
protected:
    AvatarTest()
    {
        runtime.library.load(QDir(sourcePath("modules/Common")));
        runtime.stage->addChild(avatar);
    }

    // Answers one picture request after another until there are none left. Returns the pictures' paths.
    QStringList handOut(int most = 100)
    {
        QStringList files;
        for (; most > 0; --most) {
            std::erase_if(http->requests, [](const Weak<PendingHttp::Request>& request) { return !request; });
            if (http->requests.empty())
                break;
            EXPECT_EQ(http->requests.size(), 1u) << "one at a time";
            const QString path = http->requests.back()->address.path().section("ptf/data", 1);
            files.append(path);
            http->answer(server.answer("/ptf/data" + path));
        }
        return files;
    }

    // Appends `name` to the notes when an avatar is complete.
    Handler<Avatar*> note(const QString& name)
    {
        return {screen.get(), [=, this](Avatar*) { notes.append(name); }};
    }

    const Clip& shown() const { return dynamic_cast<const Clip&>(*avatar->childAt(0)); }

    LocalServer server;
    const Value players = server.payload("DOZID.writeLogin")["players"];
    const Ref<Avatar> avatar = make<Avatar>();
    QStringList notes;
};

TEST_F(AvatarTest, namesThePicturesOfALook)
{
    Value look{{"hair", item("hair", "_1")}, {"skin", item("skin", "2")}, {"face", item("face", "3")},
        {"shirt", item("shirt", "4")}, {"pants", item("pants", "5")}, {"socks", item("socks", "6")},
        {"spike", item("spike", "7")}, {"acc_head", item("a", "8", "7")}, {"acc_face", item("a", "9", "0")},
        {"acc_paint", item("a", "10", -1)}, {"acc_chest", item("a", "_11")}, {"acc_back", item("a", "_12")}};
    const AvatarFiles field = avatarPartFiles(look);
    EXPECT_THAT(field,
        ElementsAre("/hair/hair_front_1.png", "/hair/hair_back_1back.png", "/skin/head_2.png", "/face/3_01.png",
            "/face/3_02.png", "/face/3_03.png", "/face/3_04.png", "/face/3_05.png", "/face/3_06.png",
            "/shirt/body_4.png", "/shirt/shoulder_right_4.png", "/shirt/shoulder_left_4.png",
            "/shirt/shoulder_right_4.png", "/shirt/shoulder_left_4.png", "/skin/arm_right_a_2.png",
            "/skin/arm_left_a_2.png", "/skin/arm_right_b_2.png", "/skin/arm_left_b_2.png", "/pants/thigh_right_5.png",
            "/pants/thigh_left_5.png", "/skin/leg_2.png", "/socks/sock_6.png", "/spike/shoe_7.png",
            "/a/acce_head_8.png", "", "", "/a/chest_11.png", "/a/acce_back_12.png", ""));

    look.set("position", "10");
    AvatarFiles keeper = avatarPartFiles(look);
    EXPECT_THAT(std::vector(keeper.begin() + 10, keeper.begin() + 14),
        ElementsAre("/shirt/shoulder_right_a_4.png", "/shirt/shoulder_left_a_4.png", "/shirt/shoulder_right_b_4.png",
            "/shirt/shoulder_left_b_4.png"));
    std::copy_n(field.begin() + 10, 4, keeper.begin() + 10);
    EXPECT_EQ(keeper, field);
}

TEST_F(AvatarTest, isBuiltOnceTheLastPictureIsThere)
{
    avatar->init(note("built"), players[0]);
    EXPECT_EQ(avatar->loadedPer(), 0);
    const QStringList first = handOut(5);
    EXPECT_NEAR(avatar->loadedPer(), 5 / 29.0, 1e-9);
    EXPECT_EQ(avatar->childCount(), 0);
    EXPECT_EQ((first + handOut()).size(), 22) << "22 files and a headband; a shoulder serves both shapes of its arm";
    EXPECT_THAT(notes, ElementsAre("built"));
    EXPECT_EQ(avatar->loadedPer(), 1);
    EXPECT_EQ(shown().symbol()->name, "Stand");

    const Ref<AvatarMini> bust = make<AvatarMini>();
    bust->init({screen.get(), [&] { notes.append("bust"); }}, players[0]);
    EXPECT_THAT(notes, ElementsAre("built", "bust")) << "the device has its pictures";
}

TEST_F(AvatarTest, isBuiltWithoutPicturesThatAreMissing)
{
    avatar->init(note("built"), Value());
    handOut();
    EXPECT_THAT(notes, ElementsAre("built"));
    avatar->executeDash();
    EXPECT_EQ(shown().symbol()->name, "Dash");
}

TEST_F(AvatarTest, hostsMayRemoveAndRebuildItAtAnyTime)
{
    avatar->init(note("overtaken"), players[0]);
    handOut(3);
    avatar->init(note("removed"), players[1]);
    handOut(7);
    avatar->remove();
    EXPECT_TRUE(handOut().isEmpty());
    avatar->remove();

    avatar->init({screen.get(),
                     [this](Avatar* built) {
                         notes.append("first");
                         built->init({screen.get(),
                                         [this](Avatar* again) {
                                             notes.append("second");
                                             again->remove();
                                         }},
                             players[0]);
                     }},
        players[0]);
    handOut();
    EXPECT_THAT(notes, ElementsAre("first", "second"));
    EXPECT_EQ(avatar->childCount(), 0);

    avatar->init(note("at once"), players[0]);
    EXPECT_EQ(notes.last(), "at once") << "before init returns";
    EXPECT_EQ(avatar->childCount(), 1);
}

TEST_F(AvatarTest, showsItsPoses)
{
    avatar->init({}, players[0]);
    avatar->executeDash();
    EXPECT_EQ(avatar->childCount(), 0) << "nothing to show yet";
    handOut();
    const struct {
        const char* pose;
        void (Avatar::*execute)();
        int face;
        bool goesOn;
    } cases[] = {
        {"Dash", &Avatar::executeDash, 1, true},
        {"ShootStart", &Avatar::executeShootStart, 1, false},
        {"ShootFinish", &Avatar::executeShootFinish, 1, false},
        {"Tackle", &Avatar::executeTackle, 1, false},
        {"Trap", &Avatar::executeTrap, 1, false},
        {"Heading", &Avatar::executeHeading, 1, false},
        {"Think", &Avatar::executeThink, 2, false},
        {"Pain", &Avatar::executePain, 5, false},
        {"Stand", &Avatar::executeStand, 0, true},
    };
    for (const auto& [pose, execute, face, goesOn] : cases) {
        SCOPED_TRACE(pose);
        (avatar->*execute)();
        EXPECT_EQ(avatar->childCount(), 1);
        EXPECT_EQ(shown().symbol()->name, pose);
        EXPECT_EQ(visibleFace(shown()), face);
        const Clip& figure = shown().part<>("main");
        runFrames(5);
        EXPECT_EQ(figure.currentFrame(), 5);
        (avatar->*execute)();
        EXPECT_EQ(figure.currentFrame(), goesOn ? 5 : 1);
        avatar->theWorld();
        runFrames(2);
        EXPECT_EQ(figure.currentFrame(), goesOn ? 5 : 1);
    }
    avatar->changeFace(3);
    avatar->executeDash();
    avatar->changeFace(4);
    avatar->executeStand();
    EXPECT_EQ(visibleFace(shown()), 0);
    avatar->executeDash();
    EXPECT_EQ(visibleFace(shown()), 4);
}

TEST_F(AvatarTest, sharesThePicturesOfAClub)
{
    avatar->init({}, players[0]);
    handOut();
    std::set<qint64> alone;
    collect(avatar, alone);

    std::vector<Ref<Avatar>> club;
    std::set<qint64> together = alone;
    for (int i = 0; i < 30; ++i) {
        club.push_back(make<Avatar>());
        club.back()->init({}, players[0]);
        collect(club.back(), together);
    }
    EXPECT_GT(alone.size(), 15u);
    EXPECT_EQ(together, alone);
}

TEST_F(AvatarTest, isAsLargeWithPicturesOfOnePixelToAUnit)
{
    avatar->init({}, players[0]);
    handOut();
    const auto headOf = [this] {
        const Clip& piece = dynamic_cast<const Clip&>(*shown().part<>("main.faceFront").childAt(0));
        const DisplayObject& head = *piece.part<>("head").childAt(0);
        return head.stageMatrix().mapRect(head.bounds());
    };
    const QRectF ours = headOf();
    EXPECT_NEAR(ours.width(), 120, 5);

    Value look = players[0];
    look.edit("skin").set("filename", "plain");
    avatar->init({}, look);
    QBuffer file;
    image(int(ours.width()), int(ours.height())).save(&file, "PNG");
    while (http->answer({200, file.data()})) {}
    EXPECT_EQ(headOf().topLeft(), ours.topLeft());
    EXPECT_NEAR(headOf().width(), ours.width(), 1);
}

TEST_F(AvatarTest, aBustIsOnePictureThatCanBeCopied)
{
    constexpr double scale = 0.55;
    const Ref<AvatarMini> bust = make<AvatarMini>();
    bust->setScale(scale);
    runtime.stage->addChild(bust);
    const QImage nothing = runtime.picture();
    bust->init({}, players[0]);
    handOut();
    std::set<qint64> pictures;
    collect(bust, pictures);
    EXPECT_EQ(pictures.size(), 1u);
    const QImage original = runtime.picture();
    EXPECT_NE(original, nothing);
    EXPECT_EQ(bust->mini->part<>("main").bounds().topLeft(), QPointF());

    runtime.stage->addChild(bust->getBitmap(scale));
    bust->remove();
    EXPECT_EQ(runtime.picture(), original);
}

TEST_F(AvatarTest, becomesPicturesThatLookTheSame)
{
    avatar->setScale(0.8);
    avatar->init({}, players[0]);
    handOut();
    const QImage live = runtime.picture();
    avatar->executeDash();
    avatar->convertBitmap();
    const QImage still = runtime.picture();

    double difference = 0;
    for (int y = 0; y < 240; ++y) {
        for (int x = 0; x < 140; ++x)
            difference += std::abs(qGreen(live.pixel(x, y)) - qGreen(still.pixel(x, y))) / (240.0 * 140);
    }
    EXPECT_LT(difference, 4);

    avatar->changeFace(1);
    const QImage determined = runtime.picture();
    avatar->executePain();
    const QImage pain = runtime.picture();
    EXPECT_NE(determined, still);
    EXPECT_NE(pain, determined);
    for (const int unknown : {2, -1}) {
        avatar->changeFace(unknown);
        EXPECT_EQ(runtime.picture(), pain);
    }
    avatar->executeStand();
    EXPECT_EQ(runtime.picture(), still);
}
