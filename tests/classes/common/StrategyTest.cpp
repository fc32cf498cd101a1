#include "classes/common/team/Strategy.h"

#include <gtest/gtest.h>

TEST(StrategyTest, whatFavoursOneSideHarmsTheOther)
{
    EXPECT_EQ(getStrategyFit(strategyId("ノーマルタイプ"), strategyId("カウンター")), Fit::High);
    EXPECT_EQ(getStrategyFit(1, 6), Fit::High);
    for (int own = 0; own < strategyCount; ++own) {
        EXPECT_EQ(getStrategyFit(1, own), getStrategyFit(2, own)) << "the two wings";
        for (int opponent = 0; opponent < strategyCount; ++opponent)
            EXPECT_EQ(int(getStrategyFit(own, opponent)), -int(getStrategyFit(opponent, own))) << own << opponent;
    }
}

TEST(StrategyTest, sheetsNumberTheirPicturesInAnOrderOfTheirOwn)
{
    const QStringList names{"カウンター", "カテナチオ", "セクシーフットボール", "ゾーンプレス", "トータルフットボール",
        "ノーマルタイプ", "バルセロナスタイル", "ゲーゲンプレス", "右サイドアタック", "左サイドアタック"};
    for (int i = 0; i < names.size(); ++i) {
        EXPECT_EQ(strategyPictureNumber(strategyId(names[i])), QString("0%1").arg(i));
        EXPECT_EQ(strategyName(strategyId(names[i])), names[i]);
    }
}

TEST(StrategyTest, anUnknownOneIsEvenAndHasNoPicture)
{
    for (const int id : {strategyId("ロングボール"), strategyCount}) {
        EXPECT_EQ(getStrategyFit(id, 3), Fit::Middle);
        EXPECT_EQ(getStrategyFit(3, id), Fit::Middle);
        EXPECT_EQ(strategyPictureNumber(id), "");
        EXPECT_EQ(strategyName(id), "");
    }
}
