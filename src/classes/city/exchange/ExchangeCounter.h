// The base of the exchange office's two lists: rows that are read from the server, and the clerk. While a panel is
// open, she stands in front of the dimmed list and asks a question.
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
    Clip* rowAt(int i) const { return _box->row(i); } // null until it comes into view
    TapLimit tapLimit() const { return _box->tapLimit(); }
    SubScreen::Options asking(const QString& question);

    SubScreen _panel{this};

private:
    void showQuestion(const QString& question);
    void onPanelClosed();

    Part<ChatterCharacter> _character{this, "character"};
    Part<RowList> _box{this, "box"};

    LiftedParts _lifted{this};
    QString _line; // the clerk's line about the list
};
