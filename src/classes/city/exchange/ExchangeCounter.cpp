#include "classes/city/exchange/ExchangeCounter.h"

constexpr double scrollFrom = 30;

void ExchangeCounter::showRows(RowSetup rows, const QString& line)
{
    rows.tapLimit = scrollFrom;
    _box->init(rows);
    _line = line;
    _character->onSpeak(line);
}

SubScreen::Options ExchangeCounter::asking(const QString& question)
{
    return {.place = SubScreen::Dialog,
        .onShow = {this, [=, this] { showQuestion(question); }},
        .onBack = {this, &ExchangeCounter::onPanelClosed}};
}

void ExchangeCounter::showQuestion(const QString& question)
{
    _lifted.lift(_character);
    _character->onSpeak(question);
}

void ExchangeCounter::onPanelClosed()
{
    _lifted.close();
    _character->onSpeak(_line);
}
