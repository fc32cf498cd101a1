// The board's table. Its reply tells which league and section the other pages show; a row leads to its club.
#pragma once

#include "classes/common/league/LeaguePage.h"

class LeagueRank : public LeaguePage {
private:
    void start() override;
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);
    void loadEmblem(int i, Clip& row, const Handler<>& next);
    void onTapTeam(int i);

    Value _teams;
};
