#include "classes/common/maker/PlayerName.h"

#include "qn/util/TextWidth.h"
#include "social/Screen.h"

bool checkNameWidth(const QString& name, const QString& kind)
{
    constexpr int widestName = 16;
    const int width = getStringNumber(name);
    if (width <= widestName)
        return true;
    tell(kind + QString("は半角%1文字以内で入力してください。\n(%2/%1)").arg(widestName).arg(width));
    return false;
}
