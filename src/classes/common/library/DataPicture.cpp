#include "classes/common/library/DataPicture.h"

#include "qn/util/LoaderUtil.h"
#include "social/SocialInfo.h"

static void load(
    Container* holder, const Ref<LoaderUtil>& picture, const QString& path, Handler<LoaderUtil*> onComplete)
{
    holder->removeChildren();
    holder->addChild(picture);
    picture->loadurl(SocialInfo::instance().dataUrl(), path, std::move(onComplete));
}

void showDataPicture(Container* holder, const QString& path, QSizeF box, const Handler<>& onComplete)
{
    load(holder, make<LoaderUtil>(box), path, {holder, [onComplete] { onComplete(); }});
}

void showStretchedPicture(Container* holder, const QString& path, QSizeF size)
{
    const auto stretch = [size](LoaderUtil* picture) {
        picture->setWidth(size.width());
        picture->setHeight(size.height());
    };
    load(holder, make<LoaderUtil>(), path, {holder, stretch});
}
