// The board's records: four rankings of players, and the best eleven.
#pragma once

#include "classes/common/league/LeaguePage.h"

class LeagueRecord : public LeaguePage {
public:
    struct Kind {
        const char* command;
        const char* button;
        const char* background; // the symbol behind the ranking; none for the best eleven
    };

private:
    void start() override;
    void readKind(const Kind& kind);
    void onSuccessRead(const Kind& kind, const Value& reply);

    void showRanking(const Kind& kind);
    void fillRow(int i, Clip& row);
    void loadEmblem(int i, Clip& row, const Handler<>& next);
    void showBest11(const QString& mom);

    Part<> _bkBox{this, "bkBox"};

    Value _players;
};
