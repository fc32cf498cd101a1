// A few clubs as rows, of which the user chooses one. Each row also opens a dialog with the club's details, a symbol of
// the class "TeamInformation".
//
//     _box->init("StartTeamInformation", {this, &Transfer::choose});
//     _box->show(teams);
//     const qint64 tid = _box->chosen()["team"]["tid"].integer(); // 0: none
#pragma once

#include "classes/common/host/SubScreen.h"

class TeamChoice : public Screen {
public:
    void init(const char* information, Handler<const Value&> onChoose); // `onChoose` takes a club's record
    void show(const Value& teams);                                      // as many as there are rows; none is chosen

    bool isEmpty() const { return _teams.size() == 0; }
    const Value& chosen() const { return _chosen; }

private:
    void fillRow(int index);
    void markRow(int index); // -1: none
    void choose(int index);
    void openDetail(int index);

    Parts<> _rows{this, "list"};

    SubScreen _detail{this};

    const char* _information = "";
    Handler<const Value&> _onChoose;
    Value _teams; // one for each row shown
    Value _chosen;
};
