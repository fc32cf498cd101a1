// What the office's two lists share: rows that are read from the server, and the clerk, who stays in the light and asks
// her question while a panel is open over them.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/LiftedParts.h"
#include "classes/common/host/ReadingPage.h"
#include "classes/common/host/SubScreen.h"
#include "qn/ui/RowList.h"

class ExchangeCounter : public ReadingPage {
protected:
    explicit ExchangeCounter(const char* command) : ReadingPage(command) { _character->setTouchable(false); }

    void showRows(RowSetup rows, const QString& line);
    Clip* rowAt(int i) const { return _box->row(i); } // none before it has come into view
    TapLimit tapLimit() const { return _box->tapLimit(); }
    SubScreen::Options asking(const QString& question);

    SubScreen _panel{this};

private:
    void showQuestion(const QString& question);
    void onPanelClosed();

    Part<ChatterCharacter> _character{this, "character"};
    Part<RowList> _box{this, "box"};

    LiftedParts _lifted{this};
    QString _line; // what she says of the list
};
