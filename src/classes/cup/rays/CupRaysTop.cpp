#include "classes/cup/rays/CupRaysTop.h"

#include "classes/cup/rays/RaysCup.h"
#include "qn/util/DateUtil.h"
#include "runtime/Library.h"

static const SymbolClass<CupRaysTop> symbol("CupRaysTop");

constexpr int entryButtons = 9;

void CupRaysTop::init(Handler<> moveRaysContent, Handler<qint64> moveRaysEntry, Handler<> moveRaysRanking)
{
    _moveRaysEntry = std::move(moveRaysEntry);
    _vsMovieBtn->onExecute(std::move(moveRaysContent));
    _rankingBtn->onExecute(std::move(moveRaysRanking));
    _showChampionBtn->onExecute({this, [this] { showChampion(true); }});
    hideChampion();
}

void CupRaysTop::show(const Value& reply)
{
    _sheet->show(raysChampion(reply));
    _winTxt->setText(reply["team"]["win_count"]);
    const bool hasEnded = reply["is_end"].integer() != 0;
    _endMc->setVisible(hasEnded);
    _schedule->setVisible(!hasEnded);
    showSchedule(reply["schedules"]);
}

void CupRaysTop::showSchedule(const Value& schedules)
{
    auto next = schedules.begin();
    for (int number = 1; number <= entryButtons; ++number) {
        ButtonMotion& button = _schedule->part<ButtonMotion>(QString("entry%1Btn").arg(number));
        button.setVisible(next != schedules.end());
        if (!button.visible())
            continue;
        const Value& match = *next++;
        button.part<TextField>("timeTxt").setText(DateUtil::getHM(match["date"].text()));
        button.part("join").setVisible(match["is_self"].integer() == 1);
        button.onExecute({this, [this, mid = match["mid"].integer()] { _moveRaysEntry(mid); }});
    }
}

void CupRaysTop::showChampion(bool shown)
{
    _sheet->setVisible(shown);
    _curtain->setVisible(!shown);
}
