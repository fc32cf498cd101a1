#include "classes/common/team/Strategy.h"

#include <algorithm>
#include <array>

namespace {

struct Strategy {
    QStringView name;
    QStringView pictureNumber;
    std::array<int, strategyCount> fits; // against each opponent
};

constexpr std::array<Strategy, strategyCount> strategies{{
    {u"ノーマルタイプ", u"05", {0, 0, 0, +1, +1, -1, -1, +1, 0, -1}},
    {u"右サイドアタック", u"08", {0, 0, 0, 0, -1, -1, +1, -1, +1, +1}},
    {u"左サイドアタック", u"09", {0, 0, 0, 0, -1, -1, +1, -1, +1, +1}},
    {u"カウンター", u"00", {-1, 0, 0, 0, -1, -1, +1, 0, +1, +1}},
    {u"ゾーンプレス", u"03", {-1, +1, +1, +1, 0, +1, 0, -1, -1, 0}},
    {u"トータルフットボール", u"04", {+1, +1, +1, +1, -1, 0, 0, 0, -1, -1}},
    {u"バルセロナスタイル", u"06", {+1, -1, -1, -1, 0, 0, 0, -1, +1, +1}},
    {u"カテナチオ", u"01", {-1, +1, +1, 0, +1, 0, +1, 0, -1, -1}},
    {u"セクシーフットボール", u"02", {0, -1, -1, -1, +1, +1, -1, +1, 0, 0}},
    {u"ゲーゲンプレス", u"07", {+1, -1, -1, -1, 0, +1, -1, +1, 0, 0}},
}};

bool isKnown(qint64 id)
{
    return id >= 0 && id < strategyCount;
}

} // namespace

int strategyId(const QString& name)
{
    const auto found = std::ranges::find(strategies, QStringView(name), &Strategy::name);
    return found == strategies.end() ? noStrategy : int(found - strategies.begin());
}

QString strategyName(qint64 id)
{
    return isKnown(id) ? strategies[id].name.toString() : QString();
}

QString strategyPictureNumber(qint64 id)
{
    return isKnown(id) ? strategies[id].pictureNumber.toString() : QString();
}

Fit getStrategyFit(qint64 own, qint64 opponent)
{
    return isKnown(own) && isKnown(opponent) ? Fit(strategies[own].fits[opponent]) : Fit::Middle;
}
