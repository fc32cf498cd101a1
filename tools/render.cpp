// Draws a symbol or a screen into a PNG file, as a user would see it after some steps.
//
//     render panel.png show:Rule1
//     render rules.png tap:SoccerTitle.ruleBtn wait:1
//     render league.png login tap:gameBtn wait:2
//     render home@2.png scale:2 wait:3
//
// Steps: login (to the ground), show:SYMBOL (alone on an empty stage, at its middle unless it is a whole screen),
// tap:PART, type:FIELD=TEXT, wait:SECONDS, overlay:SCENE (once the game has begun), frame:PART=NUMBER, scale:NUMBER,
// avatar:NUMBER=POSE (a player of the login reply in the frames of a pose, side by side). Parts are named as the tests
// name them.
#include "chara/Avatar.h"
#include "platform/Platform.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <QApplication>

#include <cstdio>

namespace {

// Scenes are read at login otherwise.
void loadModules(Library& library)
{
    const QDir& package = Platform::instance().package;
    for (const QString& module : QStringList("Families") + package.entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        try {
            library.load(package.filePath(module));
        } catch (const ModuleError& error) { // may be of no matter for what is to be shown
            std::fprintf(stderr, "%s\n", error.what());
        }
    }
}

// In place of everything, on a plain ground.
void clearStage(Game& game, QColor color)
{
    QImage ground(stageWidth, stageHeight, QImage::Format_RGB32);
    ground.fill(color);
    game.runtime.stage->removeChildren();
    game.runtime.stage->addChild(make<Picture>(ground));
}

void show(Game& game, const QString& symbol)
{
    loadModules(game.runtime.library);
    const Ref<Clip> clip = create(symbol);
    if (!clip)
        throw std::runtime_error("there is no symbol " + symbol.toStdString());
    clearStage(game, QColor(0x9c, 0xc8, 0xf2));
    const QRectF area = clip->bounds();
    const bool isScreen = area.width() > stageWidth / 2 && area.left() > -stageWidth / 4;
    if (!isScreen)
        clip->setPosition(stageWidth / 2 - area.center().x(), stageHeight / 2 - area.center().y());
    game.runtime.stage->addChild(clip);
}

void showPose(Game& game, int player, const QString& name)
{
    static const QHash<QString, void (Avatar::*)()> poses{{"Stand", &Avatar::executeStand},
        {"Dash", &Avatar::executeDash}, {"ShootStart", &Avatar::executeShootStart},
        {"ShootFinish", &Avatar::executeShootFinish}, {"Tackle", &Avatar::executeTackle},
        {"Trap", &Avatar::executeTrap}, {"Heading", &Avatar::executeHeading}, {"Think", &Avatar::executeThink},
        {"Pain", &Avatar::executePain}};
    constexpr int columns = 7;
    constexpr int most = 2 * columns;
    const auto pose = poses.value(name);
    if (!pose)
        throw std::runtime_error("there is no pose " + name.toStdString());
    clearStage(game, QColor(0xb5, 0xdf, 0xa2));
    const Value record = game.server.payload("DOZID.writeLogin")["players"][player];
    for (int i = 0, count = 1; i < count; ++i) {
        const Ref<Avatar> avatar = make<Avatar>();
        avatar->setPosition(i % columns * stageWidth / columns, i / columns * stageHeight / 2);
        game.runtime.stage->addChild(avatar);
        avatar->init({}, record);
        game.wait(1s);
        (avatar->*pose)();
        Clip& figure = dynamic_cast<Clip&>(*avatar->childAt(0)).part<>("main");
        count = std::min(figure.frameCount(), most);
        figure.gotoAndStop(1 + i * (figure.frameCount() - 1) / std::max(1, count - 1));
    }
}

void take(Game& game, const QString& step, double& scale)
{
    const QString verb = step.section(':', 0, 0);
    const QString object = step.section(':', 1);
    const QString left = object.section('=', 0, 0);
    const QString right = object.section('=', 1);
    if (verb == "show")
        show(game, object);
    else if (verb == "tap")
        game.tap(object);
    else if (verb == "login")
        game.logIn();
    else if (verb == "type")
        game.type(left, right);
    else if (verb == "wait")
        game.wait(Seconds(object.toDouble()));
    else if (verb == "overlay")
        SocialInfo::instance().addSceneOnStage(object);
    else if (verb == "frame")
        game.part<>(left).gotoAndStop(right.toInt());
    else if (verb == "avatar")
        showPose(game, left.toInt(), right);
    else if (verb == "scale")
        scale = object.toDouble();
    else
        throw std::runtime_error("no such step: " + step.toStdString());
}

} // namespace

int main(int argc, char** argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QApplication application(argc, argv);
    const QStringList words = application.arguments();
    if (words.size() < 2) {
        std::fputs("render FILE.png [STEP]...\n", stderr);
        return 2;
    }
    try {
        Game game;
        double scale = 1;
        for (const QString& step : words.mid(2))
            take(game, step, scale);
        return game.picture(scale).save(words[1]) ? 0 : 1;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
