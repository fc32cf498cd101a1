#include "classes/cup/rays/RaysCup.h"

#include "classes/common/team/TeamProfile.h"
#include "social/SocialInfo.h"

QString RaysCup::name() const
{
    return raysType == A ? "レイズカップA" : "レイズカップB";
}

Value RaysCup::args(Value more) const
{
    more.set("rays_type", int(raysType));
    return more;
}

void RaysCup::send(Handler<const Value&> onSuccess, const char* command, Value more) const
{
    SocialInfo& info = SocialInfo::instance();
    more.set("session_id", info.seid);
    info.amfService(std::move(onSuccess), {}, command, args(std::move(more)));
}

TeamProfile raysChampion(const Value& reply)
{
    TeamProfile team = TeamProfile::ofCup(reply);
    team.badges = TeamProfile::Badges::OwnPosition;
    return team;
}
