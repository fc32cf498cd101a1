#include "classes/movie/view/KitColor.h"

#include "classes/common/library/LibraryPicture.h"
#include "runtime/Container.h"

namespace {

void showColor(Container* holder, const QString& family, const QString& color, QSizeF size)
{
    showLibraryPicture(holder, family + color, size);
    if (holder->childCount() == 0)
        showLibraryPicture(holder, family + "blue", size);
}

} // namespace

void showKitBar(Container* holder, const QString& color, QSizeF size)
{
    showColor(holder, "CommonTeamColorBar", color, size);
}

void showKitSquare(Container* holder, const QString& color)
{
    showColor(holder, "CommonTeamColorSquare", color, {});
}
