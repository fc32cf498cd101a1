// The state that the screens of the practice share during one visit of the scene.
//
//     PracticeConfig& practice = PracticeConfig::instance();
//     practice.plusMoney += prize;
//     addToTally(practice.plusGift, gift["bid"]);
#pragma once

#include "base/Single.h"
#include "base/Value.h"
#include "chara/Avatar.h"

#include <QStringList>

#include <array>

constexpr qint64 onePractice = 600000; // ms of SocialInfo::stamina

// A tally is a list of records {bid, count}, one for each item.
void addToTally(Value& tally, const Value& bid);

struct PracticeConfig : Single<PracticeConfig> {
    // When the scene is left: resets everything but the winning streak.
    static void end() { instance() = {.wins = instance().wins}; }

    void init(); // when a board begins: resets what is gained

    // Set by the hub before every board. The records are keyed by status.
    static constexpr int maxStatus = 2000000; // the highest that a panel shows
    Value status;                             // with the equipment
    Value statusPoint;                        // towards the next step
    Value preStatus;                          // before the board
    Value menuLevel;
    qint64 money = 0;
    qint64 stadiumZeny = 0;

    // The user's choices.
    QString practiceType;
    std::array<Value, 2> statusUp; // the kinds of the coach menus, or nothing
    Value friendData;              // a player, or nothing
    QStringList friendStatus;      // the friend's three strong kinds
    int friendCount = 0;

    bool hasFriend() const { return !friendData.isNothing(); }

    // Set by the board.
    Value userCard;
    Value cardPlayerAry;
    int position = 0;
    Ref<Avatar> avatar;
    double satelightRate = 0;
    double friendRate = 0; // percent
    std::vector<Ref<Container>> treasureBoxBox;
    int stepCount = 0;
    bool stepStart = false; // the token has stopped on the start square
    int wins = 0;           // in a row, over all boards: the device keeps it
    int maxWins = 0;        // the longest streak that was broken on this board

    // The gains of one board.
    Value plusStatusPoint; // by status keys
    Value plusMenuLevel;
    qint64 plusMoney = 0;
    qint64 plusStadiumZeny = 0;
    Value plusGift; // tallies
    Value plusCard;
    Value plusCardPlayer;
    Value useCard;
    std::vector<Ref<DisplayObject>> getItemLoaderAry; // the pictures of the gifts
    int treasureCount = 0;                            // the slot for the next one
};
