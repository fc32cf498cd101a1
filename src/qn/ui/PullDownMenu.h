// A field that shows a choice. A tap opens a panel with a row for each option; a tap on a row chooses that option.
//
//     <g game:part="formationMenu" game:class="PullDownMenu"> … <text game:part="txt" …/> </g>
//
//     _formationMenu->init({.row = "GroundPullDownMenuList", .panel = "GroundPullDownMenuMenu", .labels = names,
//         .onChoose = {this, &Form::chooseFormation}});
//
// A row has a `txt`. The panel is drawn at its place on the stage, with a RowList `box` and the marks `upBtn` and
// `downBtn`; it closes when the field leaves the display. A menu without options does not open. The field shows its
// last frame while it is open, and so does the row of the current choice.
#pragma once

#include "qn/ui/RowList.h"
#include "runtime/TextField.h"

#include <QStringList>

struct PullDownSetup {
    QString row; // the symbols of a row and of the panel
    QString panel;
    QStringList labels;
    Handler<> onOpen = {};
    Handler<int> onChoose = {};
};

class PullDownMenu : public Clip {
public:
    void init(PullDownSetup setup); // shows the first option
    void close();

protected:
    void leaveDisplay() override;

private:
    void open();
    void makePanel();
    RowList& rows() const { return _panel->part<RowList>("box"); }
    void fillRow(int index, Clip& row);
    void choose(int index);

    Part<TextField> _txt{this, "txt"};

    PullDownSetup _setup;
    int _chosen = 0;
    Ref<Clip> _panel; // created at the first opening, and kept with its scroll position
};
