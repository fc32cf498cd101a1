// Draws a symbol or a screen into a PNG file, as a user would see it after some steps.
//
//     render panel.png show:Rule1
//     render rules.png road:title/rules drag:Rule1.box=0,-200
//     render home@2.png login scale:2
//     render --all FOLDER [-jPROCESSES] [ROAD]...
//
// --all draws every road into FOLDER/SCENE/NAME.png, and a sheet for each scene into FOLDER/SCENE.png.
//
// Steps: those of tests/roads/README.md, and show:SYMBOL (alone on an empty stage, at its middle unless it is a whole
// screen), frame:PART=NUMBER, scale:NUMBER, avatar:NUMBER=POSE (a player of the login reply in the frames of a pose,
// side by side), rec:NUMBER (a sheet of what follows, with a picture every NUMBER frames; rec:2=900,380,200,200 records
// a part of the stage).
#include "chara/Avatar.h"
#include "platform/Platform.h"
#include "tests/harness/Steps.h"
#include "tests/harness/Workers.h"

#include <QPainter>

#include <cstdio>

namespace {

struct Captioned {
    QString caption;
    QImage picture;
};

QImage sheetOf(const std::vector<Captioned>& pictures, QSize size, int columns)
{
    constexpr int gap = 8;
    constexpr int captionHeight = 26;
    const QSize cell = size + QSize(gap, gap + captionHeight);
    const int rows = (int(pictures.size()) + columns - 1) / columns;
    QImage sheet(gap + columns * cell.width(), gap + rows * cell.height(), QImage::Format_RGB32);
    sheet.fill(Qt::white);
    QPainter painter(&sheet);
    for (int i = 0; const auto& [caption, picture] : pictures) {
        const QPoint corner(gap + i % columns * cell.width(), gap + i / columns * cell.height());
        painter.drawImage(corner, picture);
        painter.drawText(corner.x(), corner.y() + size.height(), size.width(), captionHeight, Qt::AlignCenter, caption);
        ++i;
    }
    return sheet;
}

// The result of the steps: the last picture, or a sheet of those that were recorded.
class Camera {
public:
    explicit Camera(Game& game) : _game(game) {}
    ~Camera()
    {
        _game.onFrame = [] {};
    }

    void record(int step, const QStringList& area)
    {
        if (step < 1 || (area.size() != 1 && area.size() != 4))
            throw std::runtime_error("rec: takes a number of frames, and a place as x,y,width,height");
        if (area.size() == 4)
            _area = QRectF(area[0].toDouble(), area[1].toDouble(), area[2].toDouble(), area[3].toDouble());
        _game.onFrame = [this, step, frame = 0]() mutable {
            if (frame++ % step == 0)
                _strip.push_back({QString::number(frame), smallPicture()});
        };
    }

    QImage result()
    {
        if (_strip.empty())
            return _game.picture(scale);
        constexpr int sheetWidth = 1960;
        const QSize size = _strip.front().picture.size();
        return sheetOf(_strip, size, std::max(1, sheetWidth / size.width()));
    }

    double scale = 1;

private:
    QImage smallPicture()
    {
        constexpr QSizeF small(320, 200);
        const double fine = scale * std::min(small.width() / _area.width(), small.height() / _area.height());
        return _game.picture(fine).copy(QRectF(_area.topLeft() * fine, _area.size() * fine).toRect());
    }

    Game& _game;
    QRectF _area{0, 0, stageWidth, stageHeight};
    std::vector<Captioned> _strip;
};

// Loads all scene modules: the game itself does so at login.
void loadModules(Library& library)
{
    const QDir& package = Platform::instance().package;
    for (const QString& module : QStringList("Families") + package.entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        try {
            library.load(package.filePath(module));
        } catch (const ModuleError& error) { // the symbol to be shown may not need this module
            std::fprintf(stderr, "%s\n", error.what());
        }
    }
}

// Leaves only a plain background on the stage.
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

// The steps that only this program knows. Empty for any other.
std::function<void()> ownStep(Game& game, const QString& step, Camera& camera)
{
    const QString verb = step.section(':', 0, 0);
    const QString left = step.section(':', 1).section('=', 0, 0);
    const QString right = step.section('=', 1);
    if (verb == "show")
        return [=, &game] { show(game, left); };
    if (verb == "frame")
        return [=, &game] { game.part<>(left).gotoAndStop(right.toInt()); };
    if (verb == "avatar")
        return [=, &game] { showPose(game, left.toInt(), right); };
    if (verb == "scale")
        return [=, &camera] { camera.scale = left.toDouble(); };
    if (verb == "rec")
        return [=, &camera] { camera.record(left.toInt(), right.split(',')); };
    return {};
}

void save(const QImage& picture, const QString& file)
{
    QFileInfo(file).dir().mkpath(".");
    if (!picture.save(file))
        throw std::runtime_error("can't write " + file.toStdString());
}

// If a step fails, the picture shows the screen that was reached.
void render(Game& game, const QStringList& steps, const QString& file)
{
    Camera camera(game);
    QStringList waiting;
    try {
        for (const QString& step : steps) {
            if (const std::function<void()> take = ownStep(game, step, camera)) {
                takeSteps(game, std::exchange(waiting, {}));
                take();
            } else {
                waiting.append(step);
            }
        }
        takeSteps(game, waiting);
    } catch (const StepError&) {
        save(camera.result(), file);
        throw;
    }
    save(camera.result(), file);
}

QImage sheetOf(const QStringList& roads, const QDir& folder)
{
    constexpr int columns = 4;
    constexpr QSize small(stageWidth * 2 / 5, stageHeight * 2 / 5);
    std::vector<Captioned> pictures;
    for (const QString& road : roads) {
        const QImage picture(folder.filePath(road + ".png"));
        pictures.push_back({road, picture.scaled(small, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)});
    }
    return sheetOf(pictures, small, columns);
}

bool renderAll(const QDir& folder, QStringList words)
{
    const int processes = takeProcessCount(words);
    const std::vector<Road> roads = roadsNamed(words);
    const bool areDrawn = forEachRoad(roads, processes, [&](const Road& road) {
        Game game(Game::usedDevice());
        render(game, road.steps(), folder.filePath(road.name + ".png"));
        return QStringList();
    });
    std::map<QString, QStringList> scenes;
    for (const Road& road : roads)
        scenes[road.scene()].append(road.name);
    const auto application = startWithoutDisplay();
    for (const auto& [scene, names] : scenes)
        save(sheetOf(names, folder), folder.filePath(scene + ".png"));
    return areDrawn;
}

} // namespace

int main(int argc, char** argv)
{
    QStringList words(argv + 1, argv + argc);
    const bool all = words.removeOne("--all");
    if (words.isEmpty()) {
        std::fputs("render FILE.png [STEP]...\nrender --all FOLDER [-jPROCESSES] [ROAD]...\n", stderr);
        return 2;
    }
    try {
        if (all)
            return renderAll(words.first(), words.sliced(1)) ? 0 : 1;
        const auto application = startWithoutDisplay();
        Game game;
        render(game, words.sliced(1), words.first());
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
