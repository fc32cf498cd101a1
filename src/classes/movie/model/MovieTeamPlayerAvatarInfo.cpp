#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"

#include "base/Trace.h"

MovieTeamPlayerAvatarInfo::MovieTeamPlayerAvatarInfo(const Value& players) : _players(players.packed()) {}

bool MovieTeamPlayerAvatarInfo::load()
{
    if (loadedCount() == maxPlayerCount())
        return false;
    if (!_building) {
        const Ref<Avatar> avatar = _building = make<Avatar>();
        avatar->init({this, &MovieTeamPlayerAvatarInfo::onCompleteAvatar}, _players[_built.size()]);
    }
    return true;
}

void MovieTeamPlayerAvatarInfo::onCompleteAvatar()
{
    const Ref<Avatar> avatar = std::exchange(_building, nullptr);
    const Colors colors{avatar->hairColor(), avatar->skinColor()};
    avatar->convertBitmap();
    const Picture& standing = dynamic_cast<const Picture&>(*avatar->childAt(0));
    const Ref<Picture> copy = make<Picture>(standing.image(), standing.pixelsPerUnit());
    copy->setPosition(standing.x(), standing.y());
    _built.push_back({_players[_built.size()]["iid"].integer(), avatar, copy, colors});
}

const MovieTeamPlayerAvatarInfo::Figure* MovieTeamPlayerAvatarInfo::find(qint64 iid) const
{
    const auto found = std::ranges::find(_built, iid, &Figure::iid);
    if (found != _built.end())
        return &*found;
    trace(QString("getPlayerIdxFromIid illegal %1").arg(iid));
    return nullptr;
}

Avatar* MovieTeamPlayerAvatarInfo::getPlayerFromIid(qint64 iid) const
{
    const Figure* const figure = find(iid);
    return figure ? figure->avatar.get() : nullptr;
}

Picture* MovieTeamPlayerAvatarInfo::getPlayer2FromIid(qint64 iid) const
{
    const Figure* const figure = find(iid);
    return figure ? figure->copy.get() : nullptr;
}

MovieTeamPlayerAvatarInfo::Colors MovieTeamPlayerAvatarInfo::colorsOf(qint64 iid) const
{
    const Figure* const figure = find(iid);
    return figure ? figure->colors : Colors();
}
