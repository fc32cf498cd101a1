#include "classes/ground/trophy/TrophyCabinet.h"

#include "runtime/Runtime.h"

#include <algorithm>

namespace {

constexpr ColorChange silhouette{.red = 0, .green = 0, .blue = 0, .addRed = 0x66 / 255.0};
constexpr double detailReach = 58;   // from the bubble's middle to the trophy
constexpr double detailMargin = 230; // from the bubble's middle to the stage's sides
constexpr double titleBottom = 80;
enum TipFrame { Down = 1, Up };

// Places the bubble clear of its trophy, the title and the arrows.
void placeDetail(Clip& detail, const Container& trophy)
{
    const bool fitsAbove = trophy.y() - trophy.height() - 2 * detailReach >= titleBottom;
    const double shift = std::clamp(trophy.x(), detailMargin, stageWidth - detailMargin) - trophy.x();
    detail.setPosition(shift, fitsAbove ? -trophy.height() - detailReach : detailReach);
    Clip& tip = detail.part("tipMc");
    tip.setX(-shift);
    tip.gotoAndStop(fitsAbove ? Down : Up);
}

} // namespace

void TrophyCabinet::showPages(std::vector<Ref<Clip>> firstPages, std::vector<TrophyCase> cases, const Value& held)
{
    _firstPages = std::move(firstPages);
    _cases = std::move(cases);
    for (const Value& trophy : held)
        _trophyCount.try_emplace(trophy["bid"].integer(), trophy["count"].text());
    _pager->init({.count = int(_firstPages.size() + _cases.size()), .onMake = {this, &TrophyCabinet::makePage}});
    on(Event::Tap, {this, &TrophyCabinet::onTapStage});
}

void TrophyCabinet::makePage(int index, Container* page)
{
    if (size_t(index) < _firstPages.size())
        return page->addChild(_firstPages[size_t(index)]);
    const TrophyCase& trophyCase = _cases[size_t(index) - _firstPages.size()];
    const Ref<Clip> furniture = create(QString("GroundTrophyShelves%1").arg(trophyCase.shelves));
    page->addChild(furniture);
    const Parts<> shelves(furniture, "shelf");
    for (const TrophyRow& row : trophyCase.rows)
        putRow(row, shelves[row.shelf]->y(), page);
}

void TrophyCabinet::putRow(const TrophyRow& row, double shelfY, Container* page)
{
    const int firstId = 100 * row.competition;
    double x = row.x - row.pitch * double(row.awards.size() - 1) / 2;
    for (const int award : row.awards) {
        const Ref<Container> trophy = makeTrophy(firstId + award, row.scale);
        trophy->setPosition(std::exchange(x, x + row.pitch), shelfY);
        page->addChild(trophy);
    }
    const Ref<Clip> tag = create("GroundTrophyTag");
    tag->part<TextField>("leagueTxt").setText(getLeagueName(firstId));
    tag->setPosition(row.x, shelfY);
    page->addChild(tag);
}

// Returns the trophy in a holder. The bubble is added to the holder later, so that it is not scaled with the trophy.
Ref<Container> TrophyCabinet::makeTrophy(int id, double scale)
{
    const TrophyLook look = lookOfTrophy(id);
    const Ref<Clip> body = create("GroundTrophyBody");
    body->part("figureBox").addChild(create(look.figure));
    body->gotoAndStop(look.baseFrame);
    body->part<TextField>("plateTxt").setText(look.plate);
    body->setScale(scale);

    const Ref<Container> trophy = make<Container>();
    trophy->setName(look.name);
    trophy->addChild(body);
    if (_trophyCount.contains(id))
        trophy->on(Event::Tap, {this, [=, this, tapped = trophy.get()] { onTapTrophy(id, tapped); }});
    else
        body->setColorChange(silhouette);
    return trophy;
}

void TrophyCabinet::onTapTrophy(int id, Container* trophy)
{
    if (_detail->parent() == trophy)
        return;
    _tapTrophy = true;
    _detail->part<TextField>("leagueTxt").setText(getLeagueName(id));
    _detail->part<TextField>("nameTxt").setText(getTrophyName(id));
    _detail->part<TextField>("countTxt").setText(_trophyCount[id] + "回");
    placeDetail(*_detail, *trophy);
    trophy->parent()->addChild(trophy);
    trophy->addChild(_detail);
}

void TrophyCabinet::onTapStage()
{
    if (!std::exchange(_tapTrophy, false))
        _detail->removeFromParent();
}
