#include "classes/cup/rays/CupRays.h"

#include "classes/cup/CupFrame.h"
#include "classes/cup/rays/CupRaysContent.h"
#include "classes/cup/rays/CupRaysEntry.h"
#include "classes/cup/rays/CupRaysRanking.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<CupRays> symbol("CupRays");

namespace {

QString endTimeText(const Value& endDate)
{
    const QString begin = endDate["begin"].text();
    if (begin.isEmpty())
        return "終了時刻：--:--";
    return QString("終了時刻：%1：%2～%3のどこか")
        .arg(DateUtil::getMD(begin), DateUtil::getHM2(begin), DateUtil::getHM2(endDate["end"].text()));
}

} // namespace

void CupRays::init(RaysCup cup, Handler<> onReady)
{
    _cup = cup;
    _onReady = std::move(onReady);
    _titleTxt->setText(cup.name());
    _top->init({this, &CupRays::moveRaysContentScene}, {this, &CupRays::moveRaysEntryScene},
        {this, &CupRays::moveRaysRankingScene});
    read();
}

void CupRays::read()
{
    callLoading("readRaysInfo", _cup.args(), {this, &CupRays::onSuccessRead});
}

void CupRays::onSuccessRead(const Value& reply)
{
    _endTimeTxt->setText(endTimeText(reply["end_date"]));
    _top->show(reply);
    std::exchange(_onReady, {})();
}

SubScreen::Options CupRays::inPlaceOfTop()
{
    return {.replaces = {_top}, .menu = cupMenu, .onBack = {this, &CupRays::returnToTop}};
}

void CupRays::moveRaysContentScene()
{
    _page.open<CupRaysContent>(inPlaceOfTop()).init(_cup, _page.ready());
}

void CupRays::moveRaysEntryScene(qint64 mid)
{
    _page.open<CupRaysEntry>(inPlaceOfTop()).init(_cup, mid, _page.ready());
}

void CupRays::moveRaysRankingScene()
{
    _page.open<CupRaysRanking>(inPlaceOfTop()).init(_cup, _page.ready());
}

void CupRays::returnToTop()
{
    _top->hideChampion();
    read();
}
