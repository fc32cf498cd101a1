// A few clubs as rows, of which the user chooses one.
//
//     _box->init({this, &Transfer::openDetail});
//     _box->show(teams);
//     const qint64 tid = _box->chosen()["team"]["tid"].integer(); // 0: none
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"

class TeamChoice : public Clip {
public:
    // The handlers take a club's record.
    void init(Handler<const Value&> onDetail, Handler<const Value&> onChoose = {});
    void show(const Value& teams); // the first ones, none of them chosen

    bool isEmpty() const { return _teams.size() == 0; }
    const Value& chosen() const { return _chosen; }

private:
    void fillRow(int index);
    void markRow(int index); // none for -1
    void choose(int index);

    Parts<> _rows{this, "list"};

    Handler<const Value&> _onDetail;
    Handler<const Value&> _onChoose;
    Value _teams; // one for each row on show
    Value _chosen;
};
