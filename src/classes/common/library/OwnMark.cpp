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
    const OwnPlayer& own = OwnPlayer::instance();
    return !name.isEmpty() && name.simplified() == own.name.simplified() && emblem == own.emblem;
}

void markOwn(const Clip& row, bool isOwn)
{
    row.part("own").setVisible(isOwn);
}
