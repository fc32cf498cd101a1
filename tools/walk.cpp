// Walks through the game at random for as long as one likes: walk [SECONDS] [SEED]. Says which seed to try again,
// and leaves a picture of the dead screen in dead.png.
#include "tests/harness/Walker.h"

#include <QApplication>
#include <QElapsedTimer>

#include <cstdio>

int main(int argc, char** argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QApplication application(argc, argv);
    const qint64 time = argc > 1 ? atoi(argv[1]) * 1000 : 60 * 1000;
    unsigned seed = argc > 2 ? unsigned(atoi(argv[2])) : std::random_device()();
    QElapsedTimer since;
    for (since.start(); since.elapsed() < time; ++seed) {
        std::printf("seed %u\n", seed);
        std::fflush(stdout);
        Game game;
        try {
            Walker(game, seed).walk(400);
        } catch (const std::exception& error) {
            std::fprintf(stderr, "%s\n", error.what());
            game.picture().save("dead.png");
            return 1;
        }
    }
    return 0;
}
