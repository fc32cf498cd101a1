#include "classes/common/library/LibraryPicture.h"

#include "runtime/Clip.h"
#include "social/SocialInfo.h"

constexpr QSizeF positionSize(52, 33);

void showLibraryPicture(Container* holder, const QString& name, QSizeF size)
{
    holder->removeChildren();
    const Ref<Clip> picture = SocialInfo::instance().getClassFromCommon(name);
    if (!picture)
        return;
    if (!size.isEmpty()) {
        picture->setWidth(size.width());
        picture->setHeight(size.height());
    }
    holder->addChild(picture);
}

void showPosition(Container* holder, qint64 position)
{
    showLibraryPicture(holder, QString("Position%1").arg(position), positionSize);
}

void showRank(Container* holder, qint64 rank)
{
    showLibraryPicture(holder, QString("IconRank%1").arg(rank, 2, 10, QLatin1Char('0')));
}
