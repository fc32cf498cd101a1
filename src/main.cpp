// Starts the game in a window.
#include "classes/main/SoccerMain.h"
#include "desktop/Desktop.h"
#include "desktop/Window.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "server/HttpServer.h"

#include <QApplication>
#include <QCommandLineParser>

#include <optional>

namespace {

// Ends the program with success when the title is on show, with a failure when it takes too long.
void leaveOnceUp(const SoccerMain& game)
{
    constexpr int patience = 60 * 1000;
    auto* const watch = new QTimer(qApp);
    QObject::connect(watch, &QTimer::timeout, qApp, [&game] {
        if (game.showsTitle() && !Runtime::instance().needsDrawing)
            QApplication::exit(0);
    });
    watch->start(10);
    QTimer::singleShot(patience, qApp, [] { QApplication::exit(1); });
}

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
    const QCommandLineOption trial("trial", "Come up, show the first screen, and leave.");
    options.addOptions({server, situation, trial});
    options.addHelpOption();
    options.process(application);

    useDesktop();
    std::optional<LocalServer> localServer;
    std::optional<HttpServer> localAddress;
    if (options.isSet(server)) {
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
    if (options.isSet(trial))
        leaveOnceUp(*game);
    return application.exec();
}
