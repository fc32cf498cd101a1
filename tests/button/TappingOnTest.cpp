// A user keeps tapping in one place because nothing seems to happen, faster than they can read what has come up there.
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

TEST(TappingOnTest, spendsNothingBeforeItCanBeSeen)
{
    constexpr struct {
        const char *way, *place, *command;
    } cases[] = {
        {"road:auto/choice", "568,330", "DOZID.writeExecTicketPractice"}, // an offer comes up over the tapped coach
        {"road:auto/tooFew", "568,400", "DOZID.writeExecTicketPractice"}, // an offer lies under the dialog's OK
        {"road:secretary/stadiums", "534,405", "DOZID.writeChangeTeamStadium"},
        {"road:secretary/designs", "534,405", "DOZID.writeChangeTeamUniformHome"},
        {"road:secretary/name type:top.teamNameNewTxt=若葉", "666,422", "DOZID.writeChangeTeamName"},
        {"road:transfer/chosen", "760,425", "DOZID.writeMoveTeam"}, // under はい
    };
    for (const auto& [way, place, command] : cases) {
        Game game(Game::usedDevice());
        takeSteps(game, QString(way).split(' ') + QStringList("wait:1"));
        const QString tap = QString("tap:") + place;
        const size_t calls = game.server.callsOf(command).size();
        takeSteps(game, {tap, "wait:0.65", tap, "wait:0"}); // 0.9 s apart
        EXPECT_EQ(game.server.callsOf(command).size(), calls) << way;
        takeSteps(game, {tap});
        EXPECT_EQ(game.server.callsOf(command).size(), calls + 1) << way;
    }
}
