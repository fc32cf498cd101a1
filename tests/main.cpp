// Starts the tests without a display. The trace log is shown only for a test that fails.
#include "base/Trace.h"

#include <QApplication>

#include <gtest/gtest.h>

namespace {

class TraceOfFailures : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override { _capture.emplace(); }

    void OnTestEnd(const testing::TestInfo& test) override
    {
        constexpr int lastLines = 60;
        const QStringList lines = _capture->lines.mid(std::max<qsizetype>(0, _capture->lines.size() - lastLines));
        if (test.result()->Failed())
            std::puts(qUtf8Printable(lines.join('\n')));
        _capture.reset();
    }

    std::optional<TraceCapture> _capture;
};

} // namespace

int main(int argc, char** argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QApplication application(argc, argv);
    testing::InitGoogleTest(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new TraceOfFailures);
    return RUN_ALL_TESTS();
}
