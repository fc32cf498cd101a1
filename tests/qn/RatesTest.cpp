#include "qn/util/Rates.h"

#include <gtest/gtest.h>

#include <limits>

TEST(RatesTest, averagesAreCutFromTheExactQuotient)
{
    const struct {
        double total;
        qint64 count;
        int decimals;
        const char* fixed;
        const char* brief;
    } cases[]{
        {5, 3, 2, "1.66", "1.66"},
        {3, 2, 2, "1.50", "1.5"},
        {23, 10, 2, "2.30", "2.3"},
        {23, 5, 2, "4.60", "4.6"},
        {29, 100, 2, "0.29", "0.29"},
        {35, 5, 1, "7.0", "7"},
        {65.8, 10, 1, "6.5", "6.5"},
        {19.2, 3, 1, "6.4", "6.4"},
        {1000, 120, 3, "8.333", "8.333"},
        {-5, 3, 1, "-1.6", "-1.6"},
        {-1, 30, 1, "0.0", "0"},
        {7, 0, 2, "0.00", "0"},
        {std::numeric_limits<double>::quiet_NaN(), 3, 1, "0.0", "0"},
    };
    for (const auto& [total, count, decimals, fixed, brief] : cases) {
        EXPECT_EQ(averageText(total, count, decimals).toStdString(), fixed);
        EXPECT_EQ(shortAverageText(total, count, decimals).toStdString(), brief);
    }
}

TEST(RatesTest, percentsHaveOneDecimalAtMost)
{
    EXPECT_EQ(percentText(2, 3), "66.6%");
    EXPECT_EQ(percentText(29, 100), "29%");
    EXPECT_EQ(percentText(3, 3), "100%");
    EXPECT_EQ(percentText(0, 0), "0%");
}
