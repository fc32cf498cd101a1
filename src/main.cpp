// Starts the game in a window.
#include "classes/main/SoccerMain.h"
#include "platform/Desktop.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "platform/Window.h"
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

} // namespace

int main(int argc, char** argv)
{
    QApplication application(argc, argv);
    application.setApplicationName(QStringLiteral("PitchFiesta"));

    QCommandLineParser options;
    const QCommandLineOption server(QStringLiteral("server"),
        QStringLiteral("The game server's address; without it the game starts a local server of its own."),
        QStringLiteral("address"));
    const QCommandLineOption trial(
        QStringLiteral("trial"), QStringLiteral("Come up, show the first screen, and leave."));
    options.addOptions({server, trial});
    options.addHelpOption();
    options.process(application);

    useDesktop();
    std::optional<LocalServer> localServer;
    std::optional<HttpServer> localAddress;
    if (options.isSet(server)) {
        Settings::instance().setBaseUrl(options.value(server));
    } else {
        localServer.emplace();
        localAddress.emplace(*localServer);
        Settings::instance().setBaseUrl(localAddress->address().toString());
    }

    Runtime runtime;
    const Ref<SoccerMain> game = SoccerMain::launch();
    Window window(runtime);
    window.setWindowTitle(QStringLiteral("ピッチフィエスタ"));
    window.show();
    if (options.isSet(trial))
        leaveOnceUp(*game);
    return application.exec();
}
