#include "classes/movie/model/Formation.h"

#include <array>

// The number of the first is 0, that of every other one 1 << its index.
constexpr std::array names{"4-4-2(ダイヤモンド)", "4-4-2(ダブルボランチ)", "4-4-2(フラット)", "4-1-2-3", "4-1-3-2",
    "4-1-4-1", "4-2-1-3", "4-2-3-1", "4-3-1-2", "4-3-2-1", "4-3-3", "4-5-1", "3-5-2(ワンボランチ)",
    "3-5-2(ダブルボランチ)", "3-5-2(スリーボランチ)", "3-4-3(ダイヤモンド)", "3-4-3(ダブルボランチ)", "3-4-3(フラット)",
    "3-4-1-2", "3-6-1(ダブルボランチ)", "5-3-2(ワンボランチ)", "5-3-2(ダブルボランチ)", "N-BOX", "4-6-0(ゼロトップ)",
    "2-3-5(ツーバック)"};

QString Formation::getNameFormId(int formation)
{
    for (size_t place = 0; place < names.size(); ++place) {
        if (formation == (place == 0 ? 0 : 1 << place))
            return names[place];
    }
    return formation == FORMATION_NONE ? "未定" : "";
}
