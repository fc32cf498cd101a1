#include "tests/harness/Workers.h"

#include "base/Trace.h"

#include <QFile>
#include <QRegularExpression>
#include <QThread>

#include <atomic>
#include <cstring>

#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr int mostProcesses = 64;
constexpr unsigned longestTrial = 120; // seconds

using Work = std::function<QStringList(const Road&)>;
using Note = std::array<char, 2048>;

// In memory that all processes share.
struct Board {
    std::atomic<size_t> next = 0;
    std::atomic<bool> failed = false;
    std::array<Note, mostProcesses> notes{};
};

Note* ownNote = nullptr;

QStringList faultsOf(const Road& road, const Work& work)
{
    const TraceCapture silence;
    noteTrial("road " + road.name);
    try {
        return work(road);
    } catch (const std::exception& error) {
        return {"road " + road.name + ", " + error.what()};
    }
}

int freeMegabytes()
{
    QFile file("/proc/meminfo");
    const QByteArray figures = file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    static const QRegularExpression form("MemAvailable: +(\\d+) kB");
    const QRegularExpressionMatch found = form.match(figures);
    return found.hasMatch() ? found.captured(1).toInt() / 1024 : INT_MAX;
}

void workThrough(const std::vector<Road>& roads, const Work& work, Board& board)
{
    const auto application = startWithoutDisplay();
    for (size_t i = board.next++; i < roads.size(); i = board.next++) {
        for (const QString& fault : faultsOf(roads[i], work)) {
            std::fprintf(stderr, "%s\n", qUtf8Printable(fault));
            board.failed = true;
        }
    }
    noteTrial("after its last road");
}

} // namespace

std::unique_ptr<QApplication> startWithoutDisplay()
{
    static int argc = 1;
    static char name[] = "pitchfiesta";
    static char* argv[] = {name, nullptr};
    qputenv("QT_QPA_PLATFORM", "offscreen");
    return std::make_unique<QApplication>(argc, argv);
}

int takeProcessCount(QStringList& words, int megabytesOfEach)
{
    int count = std::min(QThread::idealThreadCount(), freeMegabytes() / megabytesOfEach);
    for (const QString& word : QStringList(words)) {
        if (word.startsWith("-j")) {
            count = word.sliced(2).toInt();
            words.removeOne(word);
        }
    }
    return std::clamp(count, 1, mostProcesses);
}

bool forEachRoad(const std::vector<Road>& roads, int processes, const Work& work)
{
    Board& board = shareMemory<Board>(1).front();
    std::map<pid_t, Note*> running;
    const auto start = [&](Note* note) {
        std::fflush(nullptr);
        const pid_t process = fork();
        if (process < 0)
            throw std::runtime_error("no further process starts");
        if (process == 0) {
            ownNote = note;
            workThrough(roads, work, board);
            std::exit(0);
        }
        running[process] = note;
    };
    for (size_t i = 0; i < std::min(size_t(processes), roads.size()); ++i)
        start(&board.notes.at(i));
    for (int status = 0; !running.empty();) {
        const auto ended = running.extract(wait(&status));
        if (!ended || status == 0)
            continue;
        const bool hangs = WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM;
        std::fprintf(stderr, "%s\n    the game %s\n", ended.mapped()->data(), hangs ? "hangs" : "crashes");
        board.failed = true;
        if (board.next < roads.size() && ended.mapped()->front()) // not if it ended before its first road
            start(ended.mapped());
    }
    return !board.failed;
}

void* shareMemory(size_t bytes)
{
    void* const memory = mmap(nullptr, bytes, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED)
        throw std::runtime_error("no memory to share");
    return memory;
}

void noteTrial(const QString& trial)
{
    qstrncpy(ownNote->data(), qUtf8Printable(trial), ownNote->size());
    alarm(longestTrial);
}
