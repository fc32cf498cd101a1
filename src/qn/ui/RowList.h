// A list of rows under the finger, of any length: a row is made, and loads its pictures, when it comes into view.
//
//     <g game:part="box" game:class="RowList" game:window="0 0 860 348" transform="translate(138 150)"/>
//
//     _teams = reply["teams"].packed();
//     _box->init({.count = _teams.size(), .symbol = "LeagueRow", .pitch = 82, .onFill = {this, &LeagueRank::fillRow},
//         .onLoad = {this, &LeagueRank::loadEmblem}, .onTap = {this, &LeagueRank::onTapTeam}});
//
//     void LeagueRank::fillRow(int i, Clip& row)
//     {
//         row.part<TextField>("nameTxt").setText(_teams[i]["name"]);
//         row.part<ButtonMotion>("detailBtn").onExecute({this, [=, this] { openTeam(i); }}, _box->tapLimit());
//     }
//
//     void LeagueRank::loadEmblem(int i, Clip& row, const Handler<>& next)
//     {
//         showDataPicture(row.find("box"), _teams[i]["emblem_filename"].text(), {83, 70}, next);
//     }
//
// A row that was made keeps its state until the next init(). Like every ScrollBox, the list scrolls only while it is on
// the display. The part `emptyMark` beside it, if there is one, shows when it has no rows.
#pragma once

#include "button/ButtonMotion.h"
#include "qn/ui/ScrollBox.h"

struct RowSetup {
    int count = 0;
    QString symbol = {};             // of a row; without one, a row is an empty clip for onFill to put something in
    double pitch = 0;                // from one row to the next; without one, each row is as high as onFill has made it
    double gap = 0;                  // and has so much room below it
    Handler<int, Clip&> onFill = {}; // once for each row, in their order
    Handler<int, Clip&, const Handler<>&> onLoad = {}; // one row at a time: takes the word to hand on when it is loaded
    Handler<int> onTap = {};                           // on a row, beside its buttons
    double tapLimit = 20;                              // a finger that moves so far up or down has not tapped
};

class RowList : public ScrollBox {
public:
    void init(const RowSetup& setup); // in place of the rows that were there, from the top
    void remove() { init({}); }       // shows neither rows nor the mark
    void center(int index);           // scrolls there, as far as the list reaches; its rows need a pitch

    Clip* row(int index) const;                                  // none before it has come into view
    TapLimit tapLimit() const { return {.y = _setup.tapLimit}; } // for the buttons in a row

protected:
    void meetNeighbours(const Clip& whole) override;

private:
    struct Row {
        Ref<Clip> clip;
        double top;
        double bottom;
        bool loadBegun = false;
    };

    int madeRows() const { return int(_rows.size()); }
    double madeHeight() const { return _rows.empty() ? 0 : _rows.back().bottom; }
    void onScrolled() override;
    void makeRowsDownTo(double bottom);
    void makeRow();
    void showRows(int first, int end);
    void loadNextRow();
    void onRowLoaded();
    void onPress(const Event& press) { _pressedAt = press.position.y(); }
    void onTapRow(int index, const Event& tap);

    Weak<DisplayObject> _emptyMark;
    RowSetup _setup;
    std::vector<Row> _rows;
    int _firstShown = 0; // the others are off the display
    int _endShown = 0;
    bool _loading = false;
    double _pressedAt = 0;
};
