// Cases of trophies to swipe through. A tap on a trophy that has been won opens a bubble that says for what, and how
// often. The others are silhouettes.
//
//     showPages({recordPage}, {championsCase(), raysCase()}, reply["trophy"]);
#pragma once

#include "classes/ground/trophy/Trophies.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

#include <map>

class TrophyCabinet : public Screen {
protected:
    void showPages(std::vector<Ref<Clip>> firstPages, std::vector<TrophyCase> cases, const Value& held);

private:
    void makePage(int index, Container* page);
    void putRow(const TrophyRow& row, double shelfY, Container* page);
    Ref<Container> makeTrophy(int id, double scale);
    void onTapTrophy(int id, Container* trophy);
    void onTapStage();

    const Ref<SwipePager> _pager = make<SwipePager>(this);
    const Ref<Clip> _detail = create("GroundTrophyDetail");

    std::vector<Ref<Clip>> _firstPages;
    std::vector<TrophyCase> _cases;
    std::map<qint64, QString> _trophyCount; // by id, for the trophies that have been won
    bool _tapTrophy = false;                // the current tap has opened the bubble, so the stage must not close it
};
