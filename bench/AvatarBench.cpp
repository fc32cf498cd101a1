// The cost of players' figures, with their pictures on the device: the first one, a bust, and a whole match.
#include "base/SourcePath.h"
#include "bench/Application.h"
#include "chara/Avatar.h"
#include "chara/AvatarMini.h"
#include "platform/Platform.h"
#include "runtime/Runtime.h"
#include "server/DirectHttp.h"
#include "social/SocialInfo.h"
#include "tests/harness/EventLoop.h"

#include <QTemporaryDir>

#include <benchmark/benchmark.h>

namespace {

// Two teams of eleven. The places below put eleven in a row, so a larger number would begin a
// third row.
constexpr int matchPlayers = 22;

// A device that has shown every player once.
class Club {
public:
    // The body runs when all members exist, so the server has already supplied the players. Each
    // figure is let go after its turn; what stays for the benchmarks is what loading it has left
    // behind.
    Club()
    {
        Platform& platform = Platform::instance();
        platform.storage = QDir(_storage.path());
        platform.package = QDir(sourcePath("modules"));
        platform.http = _http;
        SocialInfo::instance(); // loads the shared library
        for (const Value& player : players) {
            const Ref<Avatar> avatar = make<Avatar>();
            // A figure counts as loaded once it has a child. Until then, each turn delivers
            // answers, waits for the threads and runs the pending events, so a figure that never
            // gets a child would keep the loop going.
            for (avatar->init({}, player); avatar->childCount() == 0;) {
                _http->deliver();
                awaitThreads();
                QCoreApplication::processEvents();
            }
        }
    }
    // Runs before the members are destroyed, so the runtime, the server and the storage folder
    // still exist here.
    ~Club() { SocialInfo::end(); }

private:
    QTemporaryDir _storage;
    LocalServer _server;
    // Members are built in the order of their declaration: this one needs the server above it, and
    // so do the players below.
    const Ref<DirectHttp> _http = make<DirectHttp>(_server);

public:
    Runtime runtime;
    const Value players = _server.payload("DOZID.writeLogin")["players"];
};

void firstAvatar(benchmark::State& state)
{
    startQt();
    const Club club;
    // No events are processed in the loop, so the time covers what init does before it returns,
    // and the release of the figure.
    for (auto _ : state)
        make<Avatar>()->init({}, club.players[0]);
}
BENCHMARK(firstAvatar)->Unit(benchmark::kMillisecond);

void firstBust(benchmark::State& state)
{
    startQt();
    const Club club;
    for (auto _ : state)
        make<AvatarMini>()->init({}, club.players[0]);
}
BENCHMARK(firstBust)->Unit(benchmark::kMillisecond);

// Prepares 22 players as the match viewer does.
void frozenMatch(benchmark::State& state)
{
    startQt();
    const Club club;
    qint64 bytes = 0;
    for (auto _ : state) {
        std::vector<Ref<Avatar>> avatars;
        // Starts again in each round, so the counter shows the size of one match and not the sum
        // of all rounds.
        bytes = 0;
        for (int i = 0; i < matchPlayers; ++i) {
            const Ref<Avatar>& avatar = avatars.emplace_back(make<Avatar>());
            // The remainder reuses players if the server has fewer than 22: with 12 of them,
            // figure 12 shows player 0 again. The list must not be empty.
            avatar->init({}, club.players[i % club.players.size()]);
            avatar->convertBitmap();
            // Adds up the pictures of two poses; the changed face below is the third, which makes
            // 66 pictures a round. The cast throws std::bad_cast if the first child is not a
            // Picture. As no events run after init, that child must exist at once, which is why
            // the club has loaded the players before.
            for (const auto& show : {&Avatar::executeStand, &Avatar::executePain}) {
                (*avatar.*show)();
                bytes += dynamic_cast<Picture&>(*avatar->childAt(0)).image().sizeInBytes();
            }
            avatar->changeFace(1);
            bytes += dynamic_cast<Picture&>(*avatar->childAt(0)).image().sizeInBytes();
        }
    }
    state.counters["MB"] = double(bytes) / 1e6;
}
BENCHMARK(frozenMatch)->Unit(benchmark::kMillisecond);

void runningMatch(benchmark::State& state)
{
    startQt();
    Club club;
    std::vector<Ref<Avatar>> avatars;
    for (int i = 0; i < matchPlayers; ++i) {
        const Ref<Avatar>& avatar = avatars.emplace_back(make<Avatar>());
        avatar->init({}, club.players[i % club.players.size()]);
        avatar->executeDash();
        avatar->setScale(0.5);
        // Whole-number division gives two rows: figure 13 stands at (200, 300).
        avatar->setPosition(i % 11 * 100, i / 11 * 300);
        club.runtime.stage->addChild(avatar);
    }
    QImage display(stageWidth, stageHeight, QImage::Format_RGB32);
    for (auto _ : state) {
        club.runtime.runFrame();
        club.runtime.draw(display, 1);
    }
}
BENCHMARK(runningMatch)->Unit(benchmark::kMillisecond);

// Busts on a board that is scrolled.
void movingBusts(benchmark::State& state)
{
    startQt();
    Club club;
    const Ref<Container> board = make<Container>();
    club.runtime.stage->addChild(board);
    for (int i = 0; i < matchPlayers; ++i) {
        const Ref<AvatarMini> bust = make<AvatarMini>();
        bust->init({}, club.players[i % club.players.size()]);
        bust->setScale(0.55);
        bust->setPosition(i % 11 * 100, i / 11 * 300);
        board->addChild(bust);
    }
    QImage display(stageWidth, stageHeight, QImage::Format_RGB32);
    for (int frame = 0; auto _ : state) {
        // The remainder keeps the board between 0 and 99, and two successive frames never have the
        // same value, so each draw finds the board moved. Moving the one container moves all
        // busts.
        board->setY(++frame % 100);
        club.runtime.draw(display, 1);
    }
}
BENCHMARK(movingBusts)->Unit(benchmark::kMillisecond);

} // namespace
