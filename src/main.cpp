// Starts the game in a window.
#include "classes/main/SoccerMain.h"
#include "desktop/Desktop.h"
#include "desktop/Window.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "server/HttpServer.h"
#include "server/World.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

#include <QApplication>
#include <QCommandLineParser>
#include <QTemporaryDir>

#include <optional>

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
        QTimer::singleShot(patience, qApp, [] { QApplication::exit(EXIT_FAILURE); });
    }

private:
    void goOn()
    {
        if (Runtime::instance().needsDrawing)
            return;
        SocialInfo& info = SocialInfo::instance();
        if (_game.showsTitle() && !std::exchange(_hasBegun, true))
            info.changeAccount(World::readyMadeAccount, {this, &Trial::tapTitle});
        else if (info.scenes().currentScene() == "ground" && !info.loadingFlag())
            QApplication::exit(EXIT_SUCCESS);
    }

    void tapTitle()
    {
        constexpr QPointF middle(stageWidth / 2, stageHeight / 2);
        SocialInfo::instance().tutorial = 0;
        Runtime::instance().pointer.press(middle);
        Runtime::instance().pointer.release(middle);
    }

    const SoccerMain& _game;
    QTimer _watch;
    bool _hasBegun = false;
};

bool prepare(LocalServer& server, const QString& situation)
try {
    server.setSituation(situation);
    server.keepWorldIn(Platform::instance().storage.filePath("world.json"));
    return true;
} catch (const ServerFault& fault) {
    qCritical("%s", fault.what());
    return false;
}

} // namespace

int main(int argc, char** argv)
{
    QApplication application(argc, argv);
    application.setApplicationName("PitchFiesta");

    QCommandLineParser options;
    const QCommandLineOption server(
        "server", "The game server's address; without it the game starts a local server of its own.", "address");
    const QCommandLineOption situation(
        "situation", "The local server answers as in this one of server/situations.", "name", "new-day");
    const QCommandLineOption trial(
        "trial", "Go from the title to the home scene on an empty device, with the local server, and leave.");
    options.addOptions({server, situation, trial});
    options.addHelpOption();
    options.process(application);

    useDesktop();
    std::optional<QTemporaryDir> trialDevice; // the user's account and world stay untouched
    if (options.isSet(trial))
        Platform::instance().storage = QDir(trialDevice.emplace().path());
    std::optional<LocalServer> localServer;
    std::optional<HttpServer> localAddress;
    if (options.isSet(server) && !options.isSet(trial)) {
        Settings::instance().setBaseUrl(options.value(server));
    } else {
        if (!prepare(localServer.emplace(), options.value(situation)))
            return EXIT_FAILURE;
        localAddress.emplace(*localServer);
        Settings::instance().setBaseUrl(localAddress->address().toString());
        useTrialStore();
    }

    Runtime runtime;
    const Ref<SoccerMain> game = SoccerMain::launch();
    Window window(runtime);
    window.setWindowTitle("ピッチフィエスタ");
    window.show();
    const Ref<Trial> trialRun = options.isSet(trial) ? make<Trial>(*game) : nullptr;
    return application.exec();
}
