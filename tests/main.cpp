// Runs the tests without a display.
//
//     tests [-jPROCESSES] [--gtest_filter='Road.title/*'] [--gtest_random_seed=SEED]
#include "base/SourcePath.h"
#include "platform/Platform.h"
#include "tests/Runner.h"
#include "tests/harness/Workers.h"

#include <gtest/gtest.h>

// Freed memory is watched, and not reused, until 8 MB more are freed. By default these are 256 MB, so that nearly all
// allocations take fresh memory.
extern "C" const char* __asan_default_options()
{
    return "quarantine_size_mb=8";
}

extern "C" const char* __ubsan_default_options()
{
    return "halt_on_error=1:print_stacktrace=1";
}

int main(int argc, char** argv)
{
    constexpr int megabytesOfAProcess = 700;
    testing::InitGoogleTest(&argc, argv);
    if (GTEST_FLAG_GET(list_tests))
        return RUN_ALL_TESTS();
    Platform::instance().package = QDir(sourcePath("modules")); // the server reads its settings, even before any game
    QStringList words(argv + 1, argv + argc);
    return runTests(takeProcessCount(words, megabytesOfAProcess)) ? 0 : 1;
}
