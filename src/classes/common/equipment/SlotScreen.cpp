#include "classes/common/equipment/SlotScreen.h"

#include "social/SocialInfo.h"

void SlotScreen::init(const EquipmentMode&, Handler<>, Handler<>, std::vector<DisplayObject*>)
{
    SocialInfo::instance().stopLoading();
}
