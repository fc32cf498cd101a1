#include "classes/common/library/OwnMark.h"

#include "info/OwnPlayer.h"
#include "runtime/Clip.h"
#include "social/SocialInfo.h"

bool isOwnClub(const Value& tid)
{
    return tid.integer() > 0 && tid.integer() == SocialInfo::instance().tid;
}

bool isOwnMember(const Value& member)
{
    const qint64 iid = member["iid"].integer();
    return iid > 0 && iid == OwnPlayer::instance().iid;
}

bool isOwnPlayer(const QString& name, const QString& emblem)
{
    return isOwnPlayer(name) && emblem == OwnPlayer::instance().emblem;
}

bool isOwnPlayerOf(const QString& club, const QString& name)
{
    return isOwnPlayer(name) && club == OwnPlayer::instance().club;
}

bool isOwnPlayer(const QString& name)
{
    return !name.isEmpty() && name.simplified() == OwnPlayer::instance().name.simplified();
}

void markOwn(const Clip& row, bool isOwn)
{
    row.part("own").setVisible(isOwn);
}
