#include "tests/Runner.h"

#include "base/Trace.h"
#include "qn/util/KeyValueStore.h"
#include "tests/harness/Game.h"
#include "tests/harness/Workers.h"

#include <QElapsedTimer>
#include <QLoggingCategory>
#include <QTemporaryFile>
#include <QThread>
#include <QThreadPool>

#include <gtest/gtest.h>

#include <algorithm>
#include <atomic>
#include <random>
#include <ranges>
#include <span>

#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr size_t largestBlock = 90;   // a process holds more with every test
constexpr size_t smallestBlock = 4;   // a process costs as much as some tests: it reads anew what they show
constexpr size_t worthALogin = 50;    // tests: fewer begin sooner without
constexpr unsigned longestTest = 600; // seconds
constexpr qint64 secondsBetweenNews = 10;
constexpr qsizetype keptBytes = 64 * 1024 * 1024; // all pictures of a road
constexpr int greatestSeed = 99999;               // gtest's

// On a usual computer.
constexpr double secondsToBegin = 6;
constexpr double secondsOfATest = 0.4;

enum class State : char { Waiting, Running, Done };

// A test as all processes see it.
struct Trial {
    QString name() const { return QString(test->test_suite_name()) + '.' + test->name(); }

    const testing::TestInfo* test = nullptr;
    State state = State::Waiting;
    bool failed = false;
};

using Trials = std::span<Trial>;

// All are mixed, so that those which a filter leaves keep their order.
std::vector<const testing::TestInfo*> chosenTests(int seed)
{
    const int rounds = GTEST_FLAG_GET(repeat);
    GTEST_FLAG_SET(repeat, 0); // only finds out what the options choose
    std::ignore = RUN_ALL_TESTS();
    GTEST_FLAG_SET(repeat, rounds);

    std::vector<const testing::TestInfo*> tests;
    const testing::UnitTest& program = *testing::UnitTest::GetInstance();
    for (int suite = 0; suite < program.total_test_suite_count(); ++suite) {
        for (int test = 0; test < program.GetTestSuite(suite)->total_test_count(); ++test)
            tests.push_back(program.GetTestSuite(suite)->GetTestInfo(test));
    }
    std::ranges::shuffle(tests, std::mt19937(unsigned(seed)));
    std::erase_if(tests, [](const testing::TestInfo* test) { return !test->should_run(); });
    return tests;
}

// Of those that have not run yet.
std::string filterFor(Trials trials)
{
    QStringList names;
    for (const Trial& trial : trials) {
        if (trial.state == State::Waiting)
            names.append(trial.name());
    }
    return names.join(':').toStdString();
}

// Writes down how the tests of a block go. What a test has written that passes is taken back.
class Report : public testing::EmptyTestEventListener {
public:
    explicit Report(Trials block) : _block(block) {}

private:
    void OnTestStart(const testing::TestInfo& test) override
    {
        _trial = &*std::ranges::find(_block, &test, &Trial::test);
        _trial->state = State::Running;
        _start = endOfOutput();
        _capture.emplace();
        alarm(longestTest);
    }

    void OnTestPartResult(const testing::TestPartResult& part) override
    {
        if (part.failed() && part.file_name())
            std::printf("%s:%d: ", part.file_name(), part.line_number());
        if (part.failed())
            std::printf("%s\n", part.message());
    }

    void OnTestEnd(const testing::TestInfo& test) override
    {
        constexpr int lastLines = 60;
        const QStringList lines = _capture->lines.mid(std::max<qsizetype>(0, _capture->lines.size() - lastLines));
        _capture.reset();
        if (test.result()->Failed()) {
            std::printf("%s\n[  FAILED  ] %s\n", qUtf8Printable(lines.join('\n')), qUtf8Printable(_trial->name()));
            _trial->failed = true;
        } else if (ftruncate(STDOUT_FILENO, _start) == 0) {
            lseek(STDOUT_FILENO, _start, SEEK_SET);
        }
        _trial->state = State::Done;
    }

    static off_t endOfOutput()
    {
        std::fflush(stdout);
        return lseek(STDOUT_FILENO, 0, SEEK_END);
    }

    const Trials _block;
    Trial* _trial = nullptr;
    off_t _start = 0;
    std::optional<TraceCapture> _capture;
};

// Gives how the process has ended: by 0, unless it was cut off or a sanitizer has found something at its end.
int runInProcess(Trials block, const std::string& filter, const QTemporaryFile& output)
{
    std::fflush(nullptr);
    const pid_t process = fork();
    if (process < 0)
        throw std::runtime_error("no further process starts");
    if (process == 0) {
        dup2(output.handle(), STDOUT_FILENO);
        dup2(output.handle(), STDERR_FILENO);
        testing::UnitTest::GetInstance()->listeners().Append(new Report(block));
        GTEST_FLAG_SET(filter, filter);
        std::ignore = RUN_ALL_TESTS();
        delete qApp; // whoever made it does not come to it in this process
        std::exit(0);
    }
    int status = 0;
    waitpid(process, &status, 0);
    return status;
}

void fail(Trial& trial, const char* how)
{
    trial.failed = true;
    trial.state = State::Done;
    std::printf("[  FAILED  ] %s %s\n", qUtf8Printable(trial.name()), how);
}

void findLeak(Trials block);

// After a crash the rest of the block goes on in a new process.
void runBlock(Trials block)
{
    for (std::string filter = filterFor(block); !filter.empty(); filter = filterFor(block)) {
        QTemporaryFile output;
        output.open();
        const auto failures = std::ranges::count(block, true, &Trial::failed);
        const int status = runInProcess(block, filter, output);
        const auto cutOff = std::ranges::find(block, State::Running, &Trial::state);
        if (status == 0 && cutOff == block.end() && std::ranges::count(block, true, &Trial::failed) == failures)
            continue;
        output.seek(0);
        std::fputs(output.readAll().constData(), stdout);
        if (cutOff != block.end())
            fail(*cutOff, WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM ? "hangs" : "ends the program");
        else if (status != 0)
            findLeak(block);
        std::printf("To run it after the same tests: ./test --gtest_random_seed=%d --gtest_filter=%s\n\n",
            GTEST_FLAG_GET(random_seed), filter.c_str());
        std::fflush(stdout);
    }
}

// What is found at the end of a process may be the fault of any test in it: each is tried alone.
void findLeak(Trials block)
{
    if (block.size() == 1)
        return fail(block.front(), "leaks, or harms the end of the program");
    const auto failures = std::ranges::count(block, true, &Trial::failed);
    for (size_t i = 0; i < block.size(); ++i) {
        if (block[i].failed)
            continue;
        block[i].state = State::Waiting;
        runBlock(block.subspan(i, 1));
    }
    if (std::ranges::count(block, true, &Trial::failed) == failures)
        fail(block.back(), "or a test before it leaks, or harms the end of the program");
}

// A process that is forked off has none of them, but whatever they had locked.
void endThreads()
{
    QThreadPool::globalInstance()->waitForDone();
    while (QDir("/proc/self/task").entryList(QDir::Dirs | QDir::NoDotAndDotDot).size() > 1)
        QThread::msleep(1);
}

// A large block for each process, then smaller ones, so that all end at the same time.
std::vector<Trials> dealOut(Trials trials, int processes)
{
    std::vector<Trials> blocks;
    while (!trials.empty()) {
        const size_t share = std::clamp(trials.size() * 3 / 4 / size_t(processes), smallestBlock, largestBlock);
        for (int i = 0; i < processes && !trials.empty(); ++i) {
            const size_t size = std::min(share, trials.size());
            blocks.push_back(trials.first(size));
            trials = trials.subspan(size);
        }
    }
    return blocks;
}

// What all tests begin with: the processes that are forked off have it from here.
std::unique_ptr<QApplication> prepare(bool isWorthALogin)
{
    KeyValueStore::keepInMemory(keptBytes);
    QLoggingCategory::setFilterRules("default.warning=false"); // a machine without a display lacks much
    std::unique_ptr<QApplication> application = startWithoutDisplay();
    QLoggingCategory::setFilterRules({});
    if (isWorthALogin) {
        const TraceCapture silence;
        Game::usedDevice();
        endThreads();
    }
    return application;
}

[[noreturn]] void work(const std::vector<Trials>& blocks, std::atomic<size_t>& next)
{
    for (size_t i = next++; i < blocks.size(); i = next++)
        runBlock(blocks[i]);
    std::fflush(nullptr);
    _exit(0); // the first process clears away what all have
}

// Tells now and then how far they are.
void waitFor(int processes, Trials trials)
{
    QElapsedTimer sinceNews;
    sinceNews.start();
    while (processes > 0) {
        if (waitpid(-1, nullptr, WNOHANG) > 0) {
            --processes;
        } else if (sinceNews.elapsed() > secondsBetweenNews * 1000) {
            std::printf("%td of %zu\n", std::ranges::count(trials, State::Done, &Trial::state), trials.size());
            std::fflush(stdout);
            sinceNews.start();
        } else {
            QThread::msleep(20);
        }
    }
}

} // namespace

bool runTests(int processes)
{
    testing::TestEventListeners& listeners = testing::UnitTest::GetInstance()->listeners();
    delete listeners.Release(listeners.default_result_printer());
    if (GTEST_FLAG_GET(random_seed) == 0)
        GTEST_FLAG_SET(random_seed, int(std::random_device()() % greatestSeed) + 1);
    GTEST_FLAG_SET(shuffle, true);

    const std::vector<const testing::TestInfo*> tests = chosenTests(GTEST_FLAG_GET(random_seed));
    if (tests.empty()) {
        std::puts("No test has such a name.");
        return false;
    }
    const Trials trials = shareMemory<Trial>(tests.size());
    std::ranges::copy(tests, std::views::transform(trials, &Trial::test).begin());
    std::atomic<size_t>& next = shareMemory<std::atomic<size_t>>(1).front();
    const std::vector<Trials> blocks = dealOut(trials, processes);
    processes = std::min(processes, int(blocks.size()));
    std::printf("%zu tests in %d processes, for about %d seconds\n", tests.size(), processes,
        int(secondsToBegin + tests.size() * secondsOfATest / processes));
    std::fflush(nullptr);
    const std::unique_ptr<QApplication> application = prepare(tests.size() > worthALogin);
    for (int i = 0; i < processes; ++i) {
        if (fork() == 0)
            work(blocks, next);
    }
    waitFor(processes, trials);

    const auto passed
        = std::ranges::count_if(trials, [](const Trial& trial) { return trial.state == State::Done && !trial.failed; });
    std::printf("%td passed, %td failed\n", passed, trials.size() - passed);
    return passed > 0 && passed == std::ssize(trials);
}
