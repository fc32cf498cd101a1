// Starts the game in a window.
#include "classes/main/SoccerMain.h"
#include "desktop/Desktop.h"
#include "desktop/Options.h"
#include "desktop/Window.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "server/HttpServer.h"
#include "server/World.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

#include <QApplication>
#include <QScopeGuard>
#include <QTemporaryDir>

#include <cstdio>
#include <optional>
#include <stdexcept>

namespace {

// Taps the title as the ready-made user, and ends the program with success once the home scene has been drawn, with a
// failure when that takes too long.
class Trial : public Object {
public:
    explicit Trial(const SoccerMain& game) : _game(game)
    {
        constexpr std::chrono::seconds patience(60);
        _watch.callOnTimeout([this] { goOn(); });
        _watch.start(10ms);
        QTimer::singleShot(
            patience, qApp, [this] { leave(EXIT_FAILURE, "The home scene was not reached in a minute."); });
    }

private:
    void goOn()
    {
        if (Runtime::instance().needsDrawing)
            return;
        SocialInfo& info = SocialInfo::instance();
        if (_game.showsTitle() && !std::exchange(_hasBegun, true))
            info.changeAccount(World::readyMadeAccount, {this, &Trial::tapTitle});
        else if (info.scenes().currentScene() == Scene::ground && !info.loadingFlag())
            leave(EXIT_SUCCESS, "The home scene was reached.");
    }

    void tapTitle()
    {
        constexpr QPointF middle(stageWidth / 2, stageHeight / 2);
        SocialInfo::instance().tutorial = 0;
        Runtime::instance().pointer.press(middle);
        Runtime::instance().pointer.release(middle);
    }

    void leave(int result, const char* report)
    {
        _watch.stop();
        std::puts(report);
        QApplication::exit(result);
    }

    const SoccerMain& _game;
    QTimer _watch;
    bool _hasBegun = false;
};

} // namespace

int main(int argc, char** argv)
try {
    std::optional<QTemporaryDir> trialDevice; // for a trial, which leaves the user's account and world untouched
    LocalServer localServer;
    const Options options({argv, argv + argc}, localServer.situations());
    if (!options.help.isEmpty()) {
        std::fputs(qPrintable(options.help), stdout);
        return EXIT_SUCCESS;
    }
    localServer.setSituation(options.situation);

    QApplication application(argc, argv);
    application.setApplicationName("PitchFiesta");
    useDesktop();
    if (options.trial)
        Platform::instance().storage = QDir(trialDevice.emplace().path());
    std::optional<HttpServer> localAddress;
    if (options.address.isEmpty()) {
        localServer.keepWorldIn(Platform::instance().storage.filePath("world.json"));
        localAddress.emplace(localServer);
        Settings::instance().setBaseUrl(localAddress->address().toString());
        useTrialStore();
    } else {
        Settings::instance().setBaseUrl(options.address);
        QDir& storage = Platform::instance().storage;
        storage = folderOfServer(storage, options.host);
    }
    closeToOthers(Platform::instance().storage);

    Runtime runtime;
    const auto session = qScopeGuard(&SocialInfo::end); // its screens may still use the runtime
    const Ref<SoccerMain> game = SoccerMain::launch();
    Window window(runtime);
    window.setWindowTitle("ピッチフィエスタ");
    window.show();
    const Ref<Trial> trialRun = options.trial ? make<Trial>(*game) : nullptr;
    return application.exec();
} catch (const std::runtime_error& fault) {
    std::fprintf(stderr, "%s\n", fault.what());
    return EXIT_FAILURE;
}
