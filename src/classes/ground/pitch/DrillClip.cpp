#include "classes/ground/pitch/DrillClip.h"

#include "runtime/Library.h"

namespace {

constexpr QPointF feet(86, 290); // of an avatar

class GroundAvatarShoot : public DrillClip {
public:
    GroundAvatarShoot()
    {
        poseAt(2, &Avatar::executeDash);
        poseAt(45, &Avatar::executeShootStart);
        poseAt(55, &Avatar::executeShootFinish);
        poseAt(64, &Avatar::executeDash);
    }
};

class GroundAvatarHeading : public DrillClip {
public:
    GroundAvatarHeading()
    {
        poseAt(2, &Avatar::executeDash);
        poseAt(51, &Avatar::executeHeading);
        poseAt(70, &Avatar::executeDash);
    }
};

const SymbolClass<DrillClip> runningSymbol("GroundAvatarRunning");
const SymbolClass<GroundAvatarShoot> shootSymbol("GroundAvatarShoot");
const SymbolClass<GroundAvatarHeading> headingSymbol("GroundAvatarHeading");

} // namespace

DrillClip::DrillClip()
{
    _avatar->setPosition(-feet.x(), -feet.y());
    _box->addChild(_avatar);
    stop();
}

void DrillClip::load(const Value& player, Handler<> onComplete)
{
    _avatar->init({this, [=, this] { onCompleteAvatar(onComplete); }}, player);
}

void DrillClip::poseAt(int frame, void (Avatar::*pose)())
{
    atFrame(frame, {this, [=, this] { (*_avatar.*pose)(); }});
}

void DrillClip::onCompleteAvatar(const Handler<>& onComplete)
{
    _avatar->executeDash();
    onComplete();
}
