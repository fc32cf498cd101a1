// The way out of a scene, also of one whose first read has failed.
//
//     info.amfService({this, &CupMain::onSuccessRead}, {}, "DOZID.readCupInfo", args, {this, returnToGround});
#pragma once

#include "social/SocialInfo.h"

inline void returnToGround()
{
    SocialInfo::instance().moveScene("ground");
}
