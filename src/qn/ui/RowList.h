// A scrolling list of rows, of any length: a row is made, and loads its pictures, when it comes into view.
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
// Once made, a row keeps its state until the next init(). Like every ScrollBox, the list scrolls only while it is on
// the display. The part `emptyMark` beside it, if there is one, is shown when the list has no rows.
#pragma once

#include "button/ButtonMotion.h"
#include "qn/ui/ScrollBox.h"

struct RowSetup {
    int count = 0;
    QString symbol = {};             // of a row; without one, each row is an empty clip that onFill fills
    double pitch = 0;                // from one row to the next; without one, each row is as high as onFill has made it
    double gap = 0;                  // the space below each row if there is no pitch
    Handler<int, Clip&> onFill = {}; // once for each row, in order
    Handler<int, Clip&, const Handler<>&> onLoad = {}; // one row at a time; must call the handler at its end
    Handler<int> onTap = {};                           // on a row, beside its buttons
    double tapLimit = 20;                              // a touch that moves this far up or down is not a tap
};

class RowList : public ScrollBox {
public:
    void init(const RowSetup& setup); // replaces all rows, and begins at the top
    void remove() { init({}); }       // shows neither rows nor the mark
    void center(int index);           // scrolls the row to the middle, as far as the list reaches; needs a pitch

    Clip* row(int index) const;                                  // null until it comes into view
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
    int _firstShown = 0; // rows outside of this range are off the display
    int _endShown = 0;
    bool _loading = false;
    double _pressedAt = 0;
};
