#include "classes/ground/clubHouse/GroundSatelight.h"

#include "classes/common/host/ClubVisit.h"

static const SymbolClass<GroundSatelight> symbol("GroundSatelight");

void GroundSatelight::init(Mode mode, qint64 tickets, qint64 tid, const QString& teamName, Handler<> onReturn)
{
    _mode = mode;
    _tid = tid;
    gotoAndStop(mode);
    _executeBtn->gotoAndStop(mode);
    _countTxt->setText(QString("%1枚").arg(tickets));
    _nameTxt->setText(teamName);
    _executeBtn->onExecute({this, &GroundSatelight::onTapExecuteBtn});
    _closeBtn->onExecute(std::move(onReturn));
}

void GroundSatelight::onTapExecuteBtn()
{
    callLoading(_mode == Make ? "writeSetSatelliteTeam" : "writeRemoveSatelliteTeam", {{"tid", _tid}},
        {this, &GroundSatelight::onSuccessWrite});
}

// Reopens the club house, so that it shows the new state of the contract.
void GroundSatelight::onSuccessWrite()
{
    const QString outcome = _mode == Make ? "とサテライト契約しました。" : "とサテライト契約を解除しました。";
    tell(_nameTxt->text() + outcome, {this, [this] { visitClub(_tid); }});
}
