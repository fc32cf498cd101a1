#include "classes/movie/controller/InterludeController.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/movie/view/OneShotAnimation.h"

static const SymbolClass<InterludeController> symbol("InterludeController");

namespace {

constexpr QSizeF portraitSize(200, 225);

void fillPlate(const Clip& plate, const InterludePlayer& player)
{
    plate.part<TextField>("nameTxt").setText(player.name);
    showPosition(&plate.part("positionMC"), player.position);
}

} // namespace

void InterludeController::setupCardAnimation(const WarningPlayerInfo& card)
{
    _clip = create(card.red ? "RefereeRedMov" : "RefereeYellowMov");
    _clip->part<TextField>("nameTxt").setText(card.foul.name);
    _roles = {Role{"playerMC1", card.foul.iid, Look::Determined}, Role{"playerMC2", card.accept.iid, Look::InPain}};
}

void InterludeController::setupReplaceAnimation(const ReplacePlayerInfo& change, const MovieTeamsInfo& info)
{
    _clip = create("ReplaceMov");
    showDataPicture(&_clip->part("headMC"), info.teams[change.in.team].headFileName, portraitSize);
    fillPlate(_clip->part("inPlayerMC"), change.in);
    fillPlate(_clip->part("outPlayerMC"), change.out);
    _roles = {Role{"inPlayerMC.avatar", change.in.iid, Look::Friendly},
        Role{"outPlayerMC.avatar", change.out.iid, Look::Determined}};
}

void InterludeController::show(const Ref<MovieTeamPlayerAvatarInfo>& avatars, const Handler<>& onEnd)
{
    for (const Role& role : _roles) {
        Avatar* const avatar = avatars->getPlayerFromIid(role.iid);
        if (!avatar)
            continue;
        if (role.look == Look::InPain) {
            avatar->executePain();
        } else {
            avatar->executeStand();
            avatar->changeFace(role.look == Look::Determined ? 1 : 0);
        }
        _clip->part(role.holder).addChild(avatar);
    }
    playOnce(std::exchange(_clip, nullptr), this, {this, onEnd});
}
