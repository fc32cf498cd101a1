#include "tests/Runner.h"

#include "base/Trace.h"
#include "qn/util/KeyValueStore.h"
#include "tests/harness/Workers.h"

#include <QElapsedTimer>
#include <QLocale>
#include <QLoggingCategory>
#include <QTemporaryDir>
#include <QTemporaryFile>
#include <QThread>

#include <gtest/gtest.h>

#include <algorithm>
#include <atomic>
#include <clocale>
#include <map>
#include <random>
#include <ranges>
#include <span>

#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr int worthAProcess = 4; // tests: starting one costs as much as some tests, and it has to read all pictures
constexpr unsigned longestTest = 600; // seconds
constexpr qint64 secondsBetweenNews = 10;
constexpr qsizetype keptBytes = 64 * 1024 * 1024; // enough for all pictures of a road
constexpr int greatestSeed = 99999;               // gtest's limit

// Estimates for a usual computer.
constexpr double secondsToBegin = 6;
constexpr double secondsOfATest = 0.4;

enum class State : char { Waiting, Running, Done };

// The state of a test, in memory that all processes share.
struct Trial {
    QString name() const { return QString(test->test_suite_name()) + '.' + test->name(); }

    const testing::TestInfo* test = nullptr;
    State state = State::Waiting;
    bool failed = false;
    pid_t process = 0; // that runs it or has run it
};

using Trials = std::span<Trial>;
using Chosen = std::span<Trial* const>;

// Shuffles all tests before filtering, so that those which a filter leaves keep their order. Roads come last: none
// takes long, so all processes end at the same time.
std::vector<const testing::TestInfo*> chosenTests(int seed)
{
    const int rounds = GTEST_FLAG_GET(repeat);
    GTEST_FLAG_SET(repeat, 0); // runs no test, only marks those that the options choose
    std::ignore = RUN_ALL_TESTS();
    GTEST_FLAG_SET(repeat, rounds);

    std::vector<const testing::TestInfo*> tests;
    const testing::UnitTest& program = *testing::UnitTest::GetInstance();
    for (int suite = 0; suite < program.total_test_suite_count(); ++suite) {
        for (int test = 0; test < program.GetTestSuite(suite)->total_test_count(); ++test)
            tests.push_back(program.GetTestSuite(suite)->GetTestInfo(test));
    }
    std::ranges::shuffle(tests, std::mt19937(unsigned(seed)));
    std::ranges::stable_partition(
        tests, [](const testing::TestInfo* test) { return test->test_suite_name() != std::string_view("Road"); });
    std::erase_if(tests, [](const testing::TestInfo* test) { return !test->should_run(); });
    return tests;
}

// Records how the tests of a process end, and removes the output of those that pass.
class Report : public testing::EmptyTestEventListener {
public:
    explicit Report(Trials trials) : _trials(trials) {}

private:
    void OnTestStart(const testing::TestInfo& test) override
    {
        _trial = &*std::ranges::find(_trials, &test, &Trial::test);
        _trial->state = State::Running;
        _trial->process = getpid();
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

    const Trials _trials;
    Trial* _trial = nullptr;
    off_t _start = 0;
    std::optional<TraceCapture> _capture;
};

std::unique_ptr<QTemporaryFile> openOutput()
{
    auto output = std::make_unique<QTemporaryFile>();
    if (!output->open())
        throw std::runtime_error("no file for the tests' output");
    return output;
}

// Forks a process that runs one test after another until none is left. It exits with 0 unless it is killed or a
// sanitizer finds something at its exit.
pid_t startProcess(Trials trials, std::atomic<size_t>& next, const QTemporaryFile& output)
{
    std::fflush(nullptr);
    const pid_t process = fork();
    if (process < 0)
        throw std::runtime_error("no further process starts");
    if (process > 0)
        return process;
    dup2(output.handle(), STDOUT_FILENO);
    dup2(output.handle(), STDERR_FILENO);
    testing::UnitTest::GetInstance()->listeners().Append(new Report(trials));
    for (size_t i = next++; i < trials.size(); i = next++) {
        GTEST_FLAG_SET(filter, trials[i].name().toStdString());
        std::ignore = RUN_ALL_TESTS();
    }
    delete qApp; // std::exit does not run its owner's destructor
    std::exit(0);
}

void fail(Trial& trial, const char* how)
{
    trial.failed = true;
    trial.state = State::Done;
    std::printf("[  FAILED  ] %s %s\n", qUtf8Printable(trial.name()), how);
}

// Runs only these tests in a new process, and returns whether it exits without a fault.
bool endWell(Chosen chosen)
{
    std::vector<Trial> trials;
    for (const Trial* trial : chosen)
        trials.push_back({trial->test});
    std::atomic<size_t> next = 0;
    const std::unique_ptr<QTemporaryFile> output = openOutput();
    int status = 0;
    waitpid(startProcess(trials, next, *output), &status, 0);
    return status == 0;
}

// Finds the test behind a fault that shows only when its process exits: runs one half of the suspects at a time.
void findLeak(Chosen suspects)
{
    while (suspects.size() > 1) {
        const Chosen first = suspects.first(suspects.size() / 2);
        const Chosen second = suspects.subspan(first.size());
        if (!endWell(first))
            suspects = first;
        else if (!endWell(second))
            suspects = second;
        else
            return fail(*suspects.back(), "or a test before it leaks, or harms the end of the program");
    }
    fail(*suspects.front(), "leaks, or harms the end of the program");
}

// Prints what has failed in a process that has ended.
void conclude(Chosen taken, int status, QTemporaryFile& output)
{
    const auto cutOff = std::ranges::find(taken, State::Running, &Trial::state);
    if (status == 0 && std::ranges::none_of(taken, &Trial::failed))
        return;
    output.seek(0);
    std::fputs(output.readAll().constData(), stdout);
    if (cutOff != taken.end())
        fail(**cutOff, WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM ? "hangs" : "ends the program");
    else if (status != 0 && !taken.empty())
        findLeak(taken);
    QStringList names;
    for (const Trial* trial : taken)
        names.append(trial->name());
    std::printf("To run it after the same tests: ./test -j1 --gtest_random_seed=%d --gtest_filter=%s\n\n",
        GTEST_FLAG_GET(random_seed), qUtf8Printable(names.join(':')));
    std::fflush(stdout);
}

// Starts Qt with a locale that writes 0,5 for 0.5. Qt adopts the system's locale, but the game must read and write
// numbers the same way everywhere. Few systems have such a locale, so it is made here, as the C library stores it.
std::unique_ptr<QApplication> startAmongCommas()
{
    const QString language = "de_DE.UTF-8";
    const QTemporaryDir languages;
    QDir(languages.path()).mkdir(language);
    QFile numbers(languages.filePath(language + "/LC_NUMERIC"));
    if (!numbers.open(QFile::WriteOnly))
        throw std::runtime_error("no file for the language");
    numbers.write(QByteArray::fromHex("14110320 06000000 20000000 22000000 24000000 28000000 2c000000 30000000"
                                      "2c00 2e00 03030000 2c000000 2e000000 5554462d3800"));
    numbers.close();
    qputenv("LOCPATH", languages.path().toUtf8() + ":/usr/lib/locale");
    qunsetenv("LC_ALL");
    qputenv("LC_NUMERIC", language.toUtf8());
    QLocale::setDefault(QLocale(language)); // Qt has already read the environment
    std::unique_ptr<QApplication> application = startWithoutDisplay();
    std::setlocale(LC_NUMERIC, ""); // Qt sets all categories or none, and LOCPATH hides the system's own locale
    return application;
}

// Prepares what all tests need. Forked processes inherit it, but not its threads: Qt would wait for them forever. So
// nothing is drawn here.
std::unique_ptr<QApplication> prepare()
{
    KeyValueStore::keepInMemory(keptBytes);
    QLoggingCategory::setFilterRules("default.warning=false"); // Qt warns of much that is missing without a display
    std::unique_ptr<QApplication> application = startAmongCommas();
    QLoggingCategory::setFilterRules({});
    return application;
}

// Prints the progress now and then. After a crash a new process goes on.
void run(Trials trials, int processes)
{
    std::atomic<size_t>& next = shareMemory<std::atomic<size_t>>(1).front();
    std::map<pid_t, std::unique_ptr<QTemporaryFile>> outputs; // of the running processes
    const auto start = [&] {
        std::unique_ptr<QTemporaryFile> output = openOutput();
        const pid_t process = startProcess(trials, next, *output);
        outputs[process] = std::move(output);
    };
    for (int i = 0; i < processes; ++i)
        start();
    QElapsedTimer sinceNews;
    sinceNews.start();
    while (!outputs.empty()) {
        int status = 0;
        if (const auto ended = outputs.extract(waitpid(-1, &status, WNOHANG))) {
            std::vector<Trial*> taken;
            for (Trial& trial : trials) {
                if (trial.process == ended.key())
                    taken.push_back(&trial);
            }
            conclude(taken, status, *ended.mapped());
            if (next < trials.size() && !taken.empty()) // a process that ran no test would only fail again
                start();
        } else if (sinceNews.elapsed() > secondsBetweenNews * 1000) {
            const auto failures = std::ranges::count(trials, true, &Trial::failed);
            std::printf("%td of %zu%s\n", std::ranges::count(trials, State::Done, &Trial::state), trials.size(),
                failures > 0 ? qPrintable(QString(", %1 failed").arg(failures)) : "");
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

    const std::vector<const testing::TestInfo*> tests = chosenTests(GTEST_FLAG_GET(random_seed));
    if (tests.empty()) {
        std::puts("No test has such a name.");
        return false;
    }
    const Trials trials = shareMemory<Trial>(tests.size());
    std::ranges::copy(tests, std::views::transform(trials, &Trial::test).begin());
    processes = std::clamp(int(tests.size()) / worthAProcess, 1, processes);
    std::printf("%zu tests in %d processes, for about %d seconds\n", tests.size(), processes,
        int(secondsToBegin + tests.size() * secondsOfATest / processes));
    std::fflush(nullptr);
    const std::unique_ptr<QApplication> application = prepare();
    run(trials, processes);

    const auto passed
        = std::ranges::count_if(trials, [](const Trial& trial) { return trial.state == State::Done && !trial.failed; });
    std::printf("%td passed, %td failed\n", passed, trials.size() - passed);
    return passed > 0 && passed == std::ssize(trials);
}
