#include "classes/cup/champ/CupChampMyPage.h"

static const SymbolClass<CupChampMyPage> symbol("CupChampMyPage");

namespace {

constexpr CurrentMatchMode mode{.cheerCommand = "writeChampionsCupYell",
    .announcement = "スタメンが監督から発表されたね。",
    .resultsPage = "大会状況"};

enum Round { QuarterFinal = 5, SemiFinal, Final };

QString roundName(qint64 round)
{
    switch (round) {
    case QuarterFinal: return "準々決勝";
    case SemiFinal: return "準決勝";
    case Final: return "決勝";
    default: return QString("%1回戦").arg(round);
    }
}

} // namespace

CupChampMyPage::CupChampMyPage() : CurrentMatchPage(mode) {}

void CupChampMyPage::init(const CupChampPage::Host& host, Handler<> moveTopScene)
{
    _host = host;
    _stateBtn->onExecute(std::move(moveTopScene));
    call("readChampionsCupNow", {}, {this, &CupChampMyPage::onSuccessRead});
}

void CupChampMyPage::onSuccessRead(const Value& reply)
{
    setMatch(reply);
    _host.onReady();
    _host.updateChampionsCupTime(reply);
    const bool takesPart = reply["is_join"].integer() == 1;
    _scoreboard->setVisible(takesPart);
    _absence->setVisible(!takesPart);
    _signboard->setVisible(takesPart && reply["num"].integer() > 1);
    if (!takesPart)
        return showAbsence();
    showStage();
    showMatch(*_scoreboard, progressOf(reply));
}

void CupChampMyPage::showAbsence()
{
    for (TextField* field : {&*_stateTxt, &*_leagueTxt, _stateBtn->txt.get()})
        field->setText("未出場");
    _secretary->onSpeak("現在、チャンピオンズカップが開催されています。出場権は、Cリーグ以上になります。"
                        "次回大会には、出場できるように準備しましょう！");
}

void CupChampMyPage::showStage()
{
    const qint64 num = match()["num"].integer();
    const bool isKnockOut = match()["is_tournament"].integer() == 1;
    const QString stage = isKnockOut ? "トーナメント" : "予選リーグ";
    const QString mark = num == Final ? "" : isAtHome() ? "HOME" : "AWAY";
    _leagueTxt->setText(stage + "　" + mark);
    _stateBtn->txt->setText("現在、" + stage + (isKnockOut ? roundName(num) : QString("%1回戦").arg(num)));
    _stateTxt->setText(QString("第%1試合 %2").arg(num).arg(match()["state"].text()));
    _rankTxt->setText(QString("%1試合終了").arg(std::max<qint64>(num, 1) - 1));
}
