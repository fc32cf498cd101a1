// The two slot squares: a press stops the reel, and coins fly to a counter that runs up to the new balance.
#include "base/Lot.h"
#include "classes/common/library/CountUp.h"
#include "classes/practice/sugoroku/SquareLots.h"
#include "classes/practice/sugoroku/TapEvent.h"
#include "info/PracticeConfig.h"
#include "runtime/Tween.h"
#include "sound/SocialSound.h"

namespace {

constexpr double cellHeight = 73;
constexpr int coinCount = 50;
constexpr QPointF purse{56, 170}; // where the coins go

struct Currency {
    const char* low; // keys of the board's `money`
    const char* high;
    const char* unit;
    const char* coin;
    int countingFrames;
    qint64 PracticeConfig::*balance;
    qint64 PracticeConfig::*won;
};

Seconds tenths(int least, int choices)
{
    return 0.1s * (least + drawLot(choices));
}

class PracticeSlot : public TapEvent {
public:
    void init(const SquareStop& stop) override
    {
        TapEvent::init(stop);
        _moneyTxt->setText(QString::number(balance()) + _currency.unit);
        turnReel();
    }

protected:
    explicit PracticeSlot(const Currency& currency) : TapEvent(Event::Press), _currency(currency) {}

private:
    qint64& balance() const { return PracticeConfig::instance().*_currency.balance; }
    void onTap() override { _stopping = true; }

    // Every step brings new amounts, so that nobody can aim at one.
    void turnReel()
    {
        const Value& range = info()["money"];
        for (int i = 0; i < _cells.size(); ++i) {
            const int amount = drawPrize(range[_currency.low], range[_currency.high]);
            const bool onTheLine = i == _cells.size() / 2;
            _cells[i]->part<TextField>("txt").setText(QString("+%1").arg(amount));
            _cells[i]->setVisible(onTheLine || !_stopping);
            if (onTheLine)
                _prize = amount;
        }
        _values->setY(0);
        if (_stopping)
            getSlotValue();
        else
            tween(_values, 0.1s, {.y = cellHeight, .ease = Ease::Linear}, {this, &PracticeSlot::turnReel});
    }

    void getSlotValue()
    {
        balance() += _prize;
        PracticeConfig::instance().*_currency.won += _prize;
        SocialSound::instance().onPlaySe("coin");
        tween(_values, 0.5s, {.scale = 1.25, .ease = Ease::ElasticOut});
        for (int i = 0; i < coinCount; ++i)
            after(tenths(0, 3), {this, &PracticeSlot::launchCoin});
        after(1.5s, {this, [this] { leave(); }});
    }

    void launchCoin()
    {
        const Ref<Clip> coin = create(_currency.coin);
        addChild(coin);
        coin->setPosition(450 + drawLot(200), 200 + drawLot(70));
        coin->setScale(0.7);
        const QPointF top(250 + drawLot(500), -100);
        tween(coin, tenths(4, 3),
            {.x = 250 + drawLot(500), .y = 500 + drawLot(70), .scale = 1, .ease = Ease::Linear, .through = {top}},
            {this, [=, this] { collectCoin(coin); }});
    }

    void collectCoin(Clip* coin)
    {
        tween(coin, tenths(1, 2), {.x = purse.x(), .y = purse.y(), .ease = Ease::Linear},
            {this, [=, this] { onCoinArrived(coin); }});
    }

    void onCoinArrived(Clip* coin)
    {
        coin->removeFromParent();
        if (!std::exchange(_counting, true))
            countUp(_moneyTxt, balance() - _prize, balance(), _currency.unit, _currency.countingFrames);
    }

    const Currency _currency;
    bool _stopping = false;
    qint64 _prize = 0; // on the line
    bool _counting = false;

    Part<> _values{this, "values"};
    Parts<> _cells{_values, "value"};
    Part<TextField> _moneyTxt{this, "moneyTxt"};
};

constexpr Currency qn{
    "qn_low", "qn_high", "QN$", "PracticeQnCoin", 16, &PracticeConfig::money, &PracticeConfig::plusMoney};
constexpr Currency zeny{"zeny_low", "zeny_high", "ゼニー", "PracticeZenyCoin", 20, &PracticeConfig::stadiumZeny,
    &PracticeConfig::plusStadiumZeny};

struct PracticeMoneySlot : PracticeSlot {
    PracticeMoneySlot() : PracticeSlot(qn) {}
};

struct PracticeStadiumZenySlot : PracticeSlot {
    PracticeStadiumZenySlot() : PracticeSlot(zeny) {}
};

const SymbolClass<PracticeMoneySlot> moneySymbol("PracticeMoneySlot");
const SymbolClass<PracticeStadiumZenySlot> zenySymbol("PracticeStadiumZenySlot");

} // namespace
