// The results of a search, clubs or players: a row for each, with a button that leads to the club.
#pragma once

#include "qn/ui/RowList.h"
#include "social/Screen.h"

struct SearchMode {
    const char* symbol;
    const char* rowSymbol;
    const char* command;
    void (*showHit)(const Clip& row, const Value& hit, const Value& args);
    const char* clubKey; // the record in a hit that holds the club's `tid`

    static const SearchMode clubs;
    static const SearchMode players;
};

class GroundSearchResult : public Screen {
public:
    void init(const SearchMode& mode, const Value& args, Handler<> onReady);

private:
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);

    Part<RowList> _box{this, "box"};

    const SearchMode* _mode = nullptr;
    Value _args;
    Handler<> _onReady;
    Value _hits;
};
