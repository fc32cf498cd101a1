#include "tests/harness/Game.h"

#include "base/SourcePath.h"
#include "desktop/LocalStores.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "runtime/TextField.h"
#include "social/SocialInfo.h"
#include "tests/harness/RecordingAudio.h"

#include <QCoreApplication>

#include <cmath>

namespace {

constexpr Seconds untilButtonsHaveActed = 0.2s;

bool isNamed(const DisplayObject& object, const QString& name)
{
    if (object.name() == name)
        return true;
    const Clip* const clip = dynamic_cast<const Clip*>(&object);
    return clip && clip->symbol() && clip->symbol()->name == name;
}

// The topmost visible object with this name below `object`.
DisplayObject* findBelow(DisplayObject* object, const QStringList& path)
{
    Container* const container = dynamic_cast<Container*>(object);
    for (int i = container ? container->childCount() - 1 : -1; i >= 0; --i) {
        DisplayObject* const child = container->childAt(i);
        if (!child->visible())
            continue;
        if (isNamed(*child, path.first())) {
            if (path.size() == 1)
                return child;
            if (DisplayObject* const found = findBelow(child, path.mid(1)))
                return found;
        }
        if (DisplayObject* const found = findBelow(child, path))
            return found;
    }
    return nullptr;
}

} // namespace

Game::Game() : _http(make<DirectHttp>(server))
{
    Platform& platform = Platform::instance();
    platform.system = "Test";
    platform.storage = QDir(_storage.path());
    platform.package = QDir(sourcePath("modules"));
    platform.http = _http;
    platform.audio = make<RecordingAudio>();
    useLocalStores();
    Settings::instance().setBaseUrl("http://test/");
    runtime.clock.setDeviceTime(QDateTime::currentMSecsSinceEpoch());
    root = SoccerMain::launch();
    waitUntil([this] { return root->showsTitle(); });
}

Game::~Game()
{
    root = nullptr;
    SocialInfo::end();
    Platform::instance().http = nullptr;
}

void Game::logIn()
{
    SocialInfo& info = SocialInfo::instance();
    info.changeAccount("local-player", {});
    info.tutorial = 0;
    tap("SoccerTitle.titleMc");
    waitUntil([&info] { return info.scenes().currentScene() == "ground" && !info.loadingFlag(); });
}

void Game::waitUntil(const std::function<bool()>& arrived)
{
    constexpr int longest = 60 * framesPerSecond;
    for (int frame = 0; frame < longest && !arrived(); ++frame)
        wait(1s / double(framesPerSecond));
    if (!arrived())
        throw std::runtime_error("the game does not go on");
}

void Game::wait(Seconds time)
{
    for (auto frames = std::lround(time.count() * framesPerSecond); frames > 0; --frames) {
        QCoreApplication::processEvents();
        _http->deliver();
        runtime.runFrame();
    }
}

void Game::tap(const QString& part)
{
    tapAt(pointOn(part));
}

void Game::tapAt(QPointF position)
{
    runtime.pointer.press(position);
    wait(1s / double(framesPerSecond));
    runtime.pointer.release(position);
    wait(untilButtonsHaveActed);
}

void Game::dragFrom(QPointF from, double dx, double dy)
{
    constexpr int steps = 6; // a fifth of a second
    runtime.pointer.press(from);
    for (int step = 1; step <= steps; ++step) {
        runtime.pointer.move(from + QPointF(dx, dy) * step / steps);
        wait(1s / double(framesPerSecond));
    }
    runtime.pointer.release(from + QPointF(dx, dy));
}

void Game::type(const QString& field, const QString& text)
{
    tap(field);
    part<TextField>(field).type(text);
    runtime.closeKeyboard(nullptr);
}

bool Game::shows(const QString& part) const
{
    return find(part);
}

QString Game::text(const QString& field) const
{
    return part<TextField>(field).text();
}

// Dialogs lie above the stage.
DisplayObject* Game::find(const QString& path) const
{
    const QStringList names = path.split('.');
    DisplayObject* const inDialog = findBelow(runtime.overlay, names);
    return inDialog ? inDialog : findBelow(runtime.stage, names);
}

QPointF Game::pointOn(const QString& part) const
{
    const std::optional<QPointF> point = reachablePoint(this->part<DisplayObject>(part));
    if (!point)
        throw std::runtime_error("no finger can reach " + part.toStdString());
    return *point;
}

// The middle, or else any place that is not covered.
std::optional<QPointF> Game::reachablePoint(const DisplayObject& object) const
{
    const QRectF area = object.bounds();
    for (const double y : {0.5, 0.3, 0.7, 0.1, 0.9}) {
        for (const double x : {0.5, 0.3, 0.7, 0.1, 0.9}) {
            const QPointF point = object.toStage(area.topLeft() + QPointF(area.width() * x, area.height() * y));
            const DisplayObject* const inDialog = runtime.overlay->hit(point);
            for (const DisplayObject* hit = inDialog ? inDialog : runtime.stage->hit(point); hit; hit = hit->parent()) {
                if (hit == &object)
                    return point;
            }
        }
    }
    return std::nullopt;
}
