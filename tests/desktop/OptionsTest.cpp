#include "desktop/Options.h"

#include "base/SourcePath.h"
#include "server/LocalServer.h"

#include <QFile>
#include <QRegularExpression>

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

Options read(const QStringList& words)
{
    return Options(QStringList("pitchfiesta") + words, {"new-day", "half-time"});
}

} // namespace

TEST(OptionsTest, startTheGameAsAsked)
{
    const Options usual = read({});
    EXPECT_EQ(usual.help, "");
    EXPECT_EQ(usual.address, "");
    EXPECT_EQ(usual.situation, "new-day");
    EXPECT_FALSE(usual.trial);

    const Options trial = read({"--trial", "--situation", "half-time"});
    EXPECT_EQ(trial.situation, "half-time");
    EXPECT_TRUE(trial.trial);

    EXPECT_EQ(read({"--server", "https://game.example/"}).address, "https://game.example/");
    EXPECT_THAT(read({"--help"}).help.toStdString(), AllOf(HasSubstr("Usage: ./run "), HasSubstr("half-time")));
}

TEST(OptionsTest, nameAFolderForEachServer)
{
    const std::pair<const char*, const char*> folders[] = {
        {"https://game.example/", "game.example"},
        {"http://GAME.example", "game.example"},
        {"https://user:word@game.example:443//", "game.example"},
        {"http://game.example:443/", "game.example%3A443"},
        {"http://127.0.0.1:8080/Test/", "127.0.0.1%3A8080%2FTest"},
        {"http://127.0.0.1:8080/a/../Test", "127.0.0.1%3A8080%2FTest"},
        {"https://game.example/../..", "game.example"},
        {"https://game.example/a%2Fb", "game.example%2Fa%252Fb"},
    };
    for (const auto& [address, folder] : folders)
        EXPECT_EQ(read({"--server", address}).host, folder) << address;
}

TEST(OptionsTest, sayWhatIsWrong)
{
    const std::pair<QStringList, const char*> cases[] = {
        {{"--unknown"}, "'unknown'"},
        {{"--situation"}, "'--situation'"},
        {{"half-time"}, "\"half-time\""},
        {{"--server", "nonsense"}, "\"nonsense\""},
        {{"--server", ""}, "\"\""},
        {{"--server", "ftp://game.example/"}, "\"ftp://game.example/\""},
        {{"--server", "https://"}, "\"https://\""},
        {{"--server", "https://game.example/?a=1"}, "a=1"},
        {{"--server", "https://game.example/", "--trial"}, "--trial"},
        {{"--server", "https://game.example/", "--situation", "half-time"}, "--situation"},
    };
    for (const auto& [words, fault] : cases) {
        try {
            read(words);
            ADD_FAILURE() << qPrintable(words.join(' ')) << " is taken";
        } catch (const std::runtime_error& error) {
            EXPECT_THAT(error.what(), HasSubstr(fault));
        }
    }
}

TEST(OptionsTest, readmeExplainsEverySituation)
{
    QFile readme(sourcePath("README.md"));
    ASSERT_TRUE(readme.open(QFile::ReadOnly));
    const QString text = readme.readAll();
    const QString table = text.section("| Situations |", 1).section("\n\n", 0, 0);

    QStringList explained;
    static const QRegularExpression name("`([a-z-]+)`");
    for (const QRegularExpressionMatch& match : name.globalMatch(table))
        explained += match.captured(1);
    explained.sort();
    EXPECT_EQ(explained, LocalServer().situations());
}
