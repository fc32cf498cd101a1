#include "classes/practice/sugoroku/PracticeUseCard.h"

#include "base/Position.h"
#include "classes/common/library/Amount.h"
#include "classes/common/library/DataPicture.h"
#include "classes/practice/sugoroku/Roulette.h"
#include "info/PracticeConfig.h"

static const SymbolClass<PracticeUseCard> symbol("PracticeUseCard");

namespace {

constexpr int cardsOfPage = 4;
constexpr double entryStep = 259;
constexpr QSizeF imageBox(200, 275);
constexpr TapLimit tapLimit{.x = 30};

void recordUse(const Value& bid)
{
    PracticeConfig& practice = PracticeConfig::instance();
    addToTally(practice.useCard, bid);
    Value left = Value::list();
    bool taken = false;
    for (Value card : practice.userCard) {
        if (!taken && card["bid"] == bid) {
            card.set("count", card["count"].integer() - 1);
            taken = true;
        }
        if (card["count"].integer() > 0)
            left.append(card);
    }
    practice.userCard = left;
}

} // namespace

void PracticeUseCard::init(
    Handler<> onReturn, Handler<const QString&> useCardStatus, Handler<int> useCardStep, const QStringList& kindAry)
{
    _onReturn = std::move(onReturn);
    _useCardStatus = std::move(useCardStatus);
    _useCardStep = std::move(useCardStep);
    _kindAry = kindAry;
    _cards = PracticeConfig::instance().userCard;
    _pager->init({.count = _cards.size(),
        .perPage = cardsOfPage,
        .onMake = {this, &PracticeUseCard::makeEntry},
        .loads = {.onLoad = {this, &PracticeUseCard::loadImage}, .pages = 0, .order = {.pause = untilNextFrame}}});
    _closeBtn->onExecute({this, &PracticeUseCard::onTapCloseBtn});
}

void PracticeUseCard::makeEntry(int i, Container* page)
{
    const Ref<Clip> entry = create("PracticeUseCardList");
    entry->setX(entryStep * (i % cardsOfPage));
    entry->part<ButtonMotion>("btn").onExecute({this, [=, this] { onTapCard(i); }}, tapLimit);
    showAmount(&entry->part<TextField>("countTxt"), _cards[i]["count"].integer(), "枚", Qt::black);
    page->addChild(entry);
}

void PracticeUseCard::loadImage(int i, const Handler<>& next)
{
    showDataPicture(&_pager->entry(i)->part("btn.box"), _cards[i]["filename"].text(), imageBox, next);
}

void PracticeUseCard::onTapCard(int i)
{
    ask("このカードを使いますか？", {this, [=, this] { use(_cards[i]); }});
}

void PracticeUseCard::use(const Value& card)
{
    if (!isUsable(card))
        return tell("このカードは現在使えません。");
    recordUse(card["bid"]);
    if (const int step = int(card["step"].integer()))
        _useCardStep(step);
    else
        _useCardStatus(card["kind"].text());
}

bool PracticeUseCard::isUsable(const Value& card) const
{
    if (const qint64 step = card["step"].integer())
        return step >= 1 && step <= Roulette::faces;
    const bool isKeeper = PracticeConfig::instance().position == goalkeeperPosition;
    const qint64 forOthersOnly = isKeeper ? 0 : 1;
    return _kindAry.contains(card["kind"].text()) && card["is_gk"].integer() != forOthersOnly;
}

// Ends all handlers, so that no card is used while the screen fades out.
void PracticeUseCard::onTapCloseBtn()
{
    endLife();
    _onReturn();
}
