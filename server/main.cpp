// localserver [--port N] [--situation NAME] [--world FILE]: serves until it is interrupted.
#include "base/SourcePath.h"
#include "platform/Platform.h"
#include "server/HttpServer.h"

#include <QCommandLineParser>
#include <QCoreApplication>

#include <csignal>
#include <cstdio>

int main(int argc, char** argv)
{
    QCoreApplication application(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    options.addOption({"port", "Listen on this port of the loopback address, in place of a free one.", "N", "0"});
    options.addOption({"situation", "Answer as in this one of server/situations.", "NAME"});
    options.addOption({"world", "Keep the world in this file, in place of forgetting it at the end.", "FILE"});
    options.process(application);

    sigset_t interrupts;
    sigemptyset(&interrupts);
    sigaddset(&interrupts, SIGINT);
    sigaddset(&interrupts, SIGTERM);
    pthread_sigmask(SIG_BLOCK, &interrupts, nullptr); // before any thread starts, so that only sigwait receives them

    Platform::instance().package = QDir(sourcePath("modules")); // its settings hold the cipher's key
    LocalServer server;
    try {
        server.setSituation(options.value("situation"));
        if (options.isSet("world"))
            server.keepWorldIn(options.value("world"));
    } catch (const ServerFault& fault) {
        std::fprintf(stderr, "%s\n", fault.what());
        return EXIT_FAILURE;
    }
    bool isPort = false;
    const quint16 port = options.value("port").toUShort(&isPort);
    if (!isPort) {
        std::fprintf(stderr, "%s is no port.\n", qPrintable(options.value("port")));
        return EXIT_FAILURE;
    }
    const HttpServer http(server, port);
    if (http.address().isEmpty()) {
        std::fprintf(stderr, "Port %s is taken.\n", qPrintable(options.value("port")));
        return EXIT_FAILURE;
    }
    std::printf("Serving at %s\n", qPrintable(http.address().toString()));
    std::fflush(stdout);
    int signal = 0;
    sigwait(&interrupts, &signal);
}
