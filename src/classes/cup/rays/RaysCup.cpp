#include "classes/cup/rays/RaysCup.h"

#include "classes/common/team/TeamProfile.h"

QString RaysCup::name() const
{
    return raysType == A ? "レイズカップA" : "レイズカップB";
}

Value RaysCup::args(Value more) const
{
    more.set("rays_type", int(raysType));
    return more;
}

TeamProfile raysChampion(const Value& reply)
{
    TeamProfile team = TeamProfile::ofCup(reply);
    team.badges = TeamProfile::Badges::OwnPosition;
    return team;
}
