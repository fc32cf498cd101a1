#include "classes/common/fashion/KitPicture.h"

#include "classes/common/fashion/FashionIcon.h"

void showKit(Container* holder, const QString& folder, const Value& kit, const Handler<>& onComplete)
{
    const Ref<FashionIcon> shirt = make<FashionIcon>(FashionItem{"shirt", folder, kit}, FashionIcon::Alone);
    holder->removeChildren();
    holder->addChild(shirt);
    shirt->load(onComplete);
}
