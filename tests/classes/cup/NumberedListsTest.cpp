/*
 * Opens each page twice, once with the server's plain list and once with the same list turned into
 * a numbered record, and expects the same text in one of its rows. The change to the reply is put
 * on the line before the road is walked, so the page meets it on its first read.
 */
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

// Lists that the server counts from 1 arrive as records with the keys "1", "2", ….
TEST(NumberedListsTest, loseNoRow)
{
    // The member list is a path with dots, in which a number picks an element: "schedule.1" is the
    // second round.
    const struct {
        const char* road;
        const char* command;
        const char* list;
        const char* text; // in one of its rows
    } cases[] = {
        {"cup/finals", "readChampionsCupTop", "semi_finals", "CupChampTop.list0.team1Btn.nameTxt"},
        {"cup/finals", "readChampionsCupTop", "final", "CupChampTop.dateTxt"},
        {"cup/part", "readChampionsCupTournament", "schedule.1", "CupChampPart.tie.team1Btn.nameTxt"},
        {"cup/league", "readChampionsCupLeague", "teams", "CupChampLeague.list0.nameTxt"},
        {"cup/standings", "readChampionsCupLeagueRanking", "ranking", "CupChampLeagueRankTable.list0.nameTxt"},
        {"event/top", "readCalcioInfo", "schedule", "EventVoteState.list1.teamNameTxt1"},
        {"event/forecasts", "readCalcioInfo", "schedule", "EventVoteResult.list1.teamNameTxt1"},
        {"event/pastRounds", "readCalcioHistory", "list", "EventPastResult.list1.titleTxt"},
    };
    for (const auto& [road, command, path, text] : cases) {
        // Turns a list of a and b into a record with "1" for a and "2" for b, at the place that
        // the path names.
        const auto countFromOne = [&](Value& reply) {
            Value* list = &reply;
            for (const QString& key : QString(path).split('.'))
                list = list->isList() ? &list->edit(key.toInt()) : &list->edit(key);
            // Built apart and assigned at the end, because the loop still reads from the list it
            // replaces.
            Value record = Value::record();
            for (int number = 1; const Value& item : *list)
                record.set(QString::number(number++), item);
            *list = record;
        };
        // Entry 0 comes from the untouched reply, entry 1 from the numbered one.
        QStringList shown;
        for (const Line::Change& change : {Line::Change([](Value&) {}), Line::Change(countFromOne)}) {
            // A new game for each run, so that no page or reply is left over from the other.
            Game game{Game::usedDevice()};
            game.line->change(QString("DOZID.") + command, change);
            takeSteps(game, {QString("road:") + road});
            shown.append(game.shows(text) ? game.text(text) : "no row");
        }
        // Without this check, a row missing both times would count as equal.
        EXPECT_NE(shown[0], "no row") << road;
        EXPECT_EQ(shown[1], shown[0]) << road;
    }
}
