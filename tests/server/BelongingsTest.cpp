/*
 * Changes cards and drinks through server commands and checks that later replies show the result.
 * The fixture gives each test its own LocalServer, so changes made in one test don't reach the
 * other. Within a test the order of calls matters, since each expectation builds on the calls
 * before it.
 */
#include "server/LocalServer.h"

#include <gtest/gtest.h>

class BelongingsTest : public testing::Test {
protected:
    CommandReply call(const QString& command, const Value& args) { return server.perform("DOZID." + command, args); }
    Value mainPlayer() const { return server.payload("DOZID.readGroundInfo", {{"bonuses", Value::list()}})["player"]; }
    qint64 points() const { return server.payload("DOZID.readUserSkillList")["point"].integer(); }

    // Returns "slot:nid:level" of each card.
    static QString cardsOf(const Value& player)
    {
        QStringList cards;
        for (const Value& card : player["skills"])
            cards += card["no"].text() + ':' + card["nid"].text() + ':' + card["level"].text();
        return cards.join(' ');
    }

    LocalServer server;
};

TEST_F(BelongingsTest, whatIsWornFollowsMovesLevelsAndDeletions)
{
    call("writeChangeUserEquipSkillKai", {{"no", 3}, {"nid", 9001}});
    EXPECT_EQ(cardsOf(mainPlayer()), "2:9002:1 3:9001:3");

    // The same card is now worn by two players, so the level-up below must show on both, and so
    // must not be stored with one of them.
    const Value selected = call("writeChangeSelectedPlayerEquipSkill", {{"no", 1}, {"nid", 9002}}).payload;
    EXPECT_EQ(selected["iid"].integer(), 59001);
    call("writeLevelupUserSkill", {{"nid", 9002}});
    EXPECT_EQ(cardsOf(mainPlayer()), "2:9002:2 3:9001:3");
    // Card 0 empties the slot.
    EXPECT_EQ(cardsOf(call("writeChangeSelectedPlayerEquipSkill", {{"no", 2}, {"nid", 0}}).payload), "1:9002:2");
    EXPECT_EQ(points(), 1800);

    call("writeRemoveUserSkillForRare", {{"rare", 1}});
    EXPECT_EQ(cardsOf(mainPlayer()), "3:9001:3");
    // Deleting the cards of this rarity also takes 9002 off the main player and brings 40 points.
    EXPECT_EQ(points(), 1840);
}

TEST_F(BelongingsTest, whatIsNotOwnedOrCannotBePaidIsRefused)
{
    for (int i = 0; i < 3; ++i)
        call("writeLevelupUserSkill", {{"nid", 9004}});
    const std::pair<const char*, Value> calls[] = {
        {"writeLevelupUserSkill", {{"nid", 9004}}},
        {"writeChangeUserEquipSkillKai", {{"no", 1}, {"nid", 9101}}},
        {"writeDeleteAbility", {{"nid", 9001}}},
        {"writeDeleteAbilityForRare", {{"rare", 5}}},
        {"writeChangeUserEquipDrink", {{"no", 1}, {"bid", 8}}},
        {"writeChangeNpcEquipDrink", {{"no", 1}, {"bid", 1}, {"iid", 50009}}},
        {"writeChangeNpcEquipDrink", {{"no", 1}, {"bid", 0}, {"iid", 50002}}},
    };
    for (const auto& [command, args] : calls)
        EXPECT_EQ(call(command, args).status, 68) << command;
    // Read after the refusals, so a refused call that still took or gave points would show.
    EXPECT_EQ(points(), 50);
}
