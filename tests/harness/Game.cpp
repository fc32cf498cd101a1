#include "tests/harness/Game.h"

#include "base/Lot.h"
#include "base/SourcePath.h"
#include "base/SteadyTime.h"
#include "desktop/LocalStore.h"
#include "info/GroundInformation.h"
#include "info/LeagueInformation.h"
#include "info/OwnPlayer.h"
#include "info/PracticeConfig.h"
#include "info/StartInfo.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "runtime/KeptPicture.h"
#include "runtime/TextField.h"
#include "social/SceneNavigator.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"
#include "tests/harness/RecordingAudio.h"

#include <QCoreApplication>

#include <cmath>
#include <filesystem>

namespace {

constexpr Seconds untilButtonsHaveActed = 0.2s;
constexpr Seconds frame = 1s / double(framesPerSecond);
constexpr qint64 beginningOfSound = 4096; // bytes, enough for the game to recognise one

std::shared_ptr<ModuleShelf> shelf;

class NoAudio : public Audio {
    void play(const QByteArray&, double) override {}
    Ref<AudioLoop> loop(const QByteArray&, std::chrono::milliseconds, double) override { return make<AudioLoop>(); }
};

class NoBrowser : public Browser {
    bool open(const QUrl&) override { return true; }
};

// The game replaces these files and never writes into them, so devices can share them.
void linkCaches(const QString& from, const QString& to)
{
    using Option = std::filesystem::copy_options;
    for (const char* folder : {"file", "stores"}) {
        std::filesystem::copy(QDir(from).filesystemPath() / folder, QDir(to).filesystemPath() / folder,
            Option::recursive | Option::create_hard_links);
    }
}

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

// Clears what a process forgets when it ends. A scene clears its information object only when it is removed, and the
// last one is still shown.
void endRun()
{
    SocialInfo::end();
    GroundInformation::end();
    OwnPlayer::instance() = {};
    PracticeConfig::instance() = {};
    LeagueInformation::instance() = {};
    StartInfo::instance() = {};
}

} // namespace

Game::Game(const QString& device)
{
    const bool isUsed = !device.isEmpty();
    if (isUsed)
        linkCaches(device, _storage.path());
    line->sparesWarmUp = isUsed;
    if (!shelf) {
        shelf = Library::makeShelf();
        qAddPostRoutine(forgetModules);
    }
    runtime.library.useShelf(shelf);
    Platform& platform = Platform::instance();
    platform.system = "Test";
    platform.storage = QDir(_storage.path());
    platform.package = QDir(sourcePath("modules"));
    platform.http = line;
    platform.browser = make<NoBrowser>();
    platform.audio = isUsed ? Ref<Audio>(make<NoAudio>()) : make<RecordingAudio>();
    useLocalStore();
    fixLots(0);
    Settings::instance().setBaseUrl("http://test/");
    runtime.clock.setDeviceTime(steadyTime().toMSecsSinceEpoch());
    launch();
}

Game::~Game()
{
    root = nullptr;
    endRun();
    Platform::instance().http = nullptr;
    Platform::instance().browser = nullptr;
}

QString Game::usedDevice()
{
    static const QTemporaryDir folder;
    const QString path = folder.path();
    if (QDir(path).isEmpty()) {
        Game first;
        first.logIn();
        first.settle();
        linkCaches(first._storage.path(), path);
        for (const QFileInfo& sound : QDir(path + "/file").entryInfoList(QDir::Files)) // they are never played
            QFile::resize(sound.filePath(), std::min(sound.size(), beginningOfSound));
    }
    return path;
}

void Game::forgetModules()
{
    shelf = nullptr;
}

void Game::launch()
{
    root = SoccerMain::launch();
    waitUntil([this] { return root->showsTitle(); });
}

void Game::storeUser(User user)
{
    SocialInfo& info = SocialInfo::instance();
    info.uid = user == User::New ? "" : "local-player";
    info.tutorial = user == User::Known ? 0 : 1;
    info.userTable->setAccount(info.uid);
    info.userTable->set({{"tutorial", info.tutorial}});
}

void Game::restartAs(User user)
{
    storeUser(user);
    restart();
}

void Game::restart()
{
    runtime.overlay->removeChildren();
    runtime.stage->removeChildren();
    runtime.tweens.stopAll();
    runtime.clock.stopAll();
    root = nullptr;
    endRun();
    launch();
}

void Game::startOver()
{
    storeUser(User::New);
    SocialSound::instance().soundOn = true;
    SocialInfo::instance().returnTitle();
    settle(1s);
    line->reset();
    fixLots(0);
    _server.emplace();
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
    if (!waitFor(arrived, 60s))
        throw StepError("the game does not go on");
}

bool Game::waitFor(const std::function<bool()>& arrived, Seconds longest)
{
    for (Seconds waited = 0s; waited < longest; waited += frame) {
        if (arrived())
            return true;
        wait(frame);
    }
    return false;
}

void Game::settle(Seconds rest)
{
    constexpr Seconds longest = 8s; // shorter than a call's timeout
    Seconds quiet = 0s;
    const auto hasRested = [&] {
        quiet = line->isQuiet() && !SocialInfo::instance().loadingFlag() ? quiet + frame : 0s;
        return quiet > rest;
    };
    waitFor(hasRested, longest);
}

void Game::stayAway(Seconds time)
{
    runtime.stage->dispatch({Event::Deactivated, runtime.stage});
    runtime.clock.setDeviceTime(
        runtime.clock.deviceTime() + std::chrono::round<std::chrono::milliseconds>(time).count());
    runtime.stage->dispatch({Event::Activated, runtime.stage});
}

void Game::wait(Seconds time)
{
    for (auto frames = std::lround(time.count() * framesPerSecond); frames > 0; --frames) {
        QCoreApplication::processEvents();
        line->runFrame();
        runtime.runFrame();
        KeptPicture::beginDrawing(); // as if this frame were painted: otherwise no picture would ever be dropped
        onFrame();
    }
}

void Game::tap(const QString& part)
{
    const QPointF place = pointOn(part);
    waitFor([&] { return runtime.pointer.heeds(place); }, 2s); // until it no longer counts as a repeated tap
    tapAt(place);
}

void Game::tapAt(QPointF position)
{
    runtime.pointer.press(position);
    wait(frame);
    runtime.pointer.release(position);
    wait(untilButtonsHaveActed);
}

void Game::dragFrom(QPointF from, double dx, double dy)
{
    constexpr int steps = 6; // a fifth of a second
    runtime.pointer.press(from);
    for (int step = 1; step <= steps; ++step) {
        runtime.pointer.move(from + QPointF(dx, dy) * step / steps);
        wait(frame);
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

bool Game::reaches(const QString& part) const
{
    const DisplayObject* const found = find(part);
    return found && reachablePoint(*found);
}

QString Game::text(const QString& field) const
{
    return part<TextField>(field).text();
}

// Searches the dialogs first: they lie above the stage.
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
        throw StepError("no finger can reach " + part.toStdString());
    return *point;
}

// Returns the object's middle, or another point of it if that is covered.
std::optional<QPointF> Game::reachablePoint(const DisplayObject& object) const
{
    const Container* const box = dynamic_cast<const Container*>(&object);
    const QRectF own = box && !box->window().isEmpty() ? object.bounds() & box->window() : object.bounds();
    const QRectF area = object.stageMatrix().mapRect(own) & QRectF(0, 0, stageWidth, stageHeight);
    if (area.isEmpty())
        return std::nullopt;
    for (const double y : {0.5, 0.3, 0.7, 0.1, 0.9}) {
        for (const double x : {0.5, 0.3, 0.7, 0.1, 0.9}) {
            const QPointF point = area.topLeft() + QPointF(area.width() * x, area.height() * y);
            const DisplayObject* const inDialog = runtime.overlay->hit(point);
            for (const DisplayObject* hit = inDialog ? inDialog : runtime.stage->hit(point); hit; hit = hit->parent()) {
                if (hit == &object)
                    return point;
            }
        }
    }
    return std::nullopt;
}
