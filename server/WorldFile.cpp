#include "server/WorldFile.h"

#include "platform/Folder.h"
#include "server/Json.h"

#include <sys/file.h>

WorldFile::WorldFile(const QString& path) : _path(path), _lock(path + ".open")
{
    QDir().mkpath(QFileInfo(path).path());
    const bool hasLock = _lock.open(QIODevice::WriteOnly); // the system releases it even after a crash
    if (hasLock && flock(_lock.handle(), LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
        throw ServerFault("The game is still open: close it first. Both would keep their world in " + path + '.');
}

World WorldFile::load()
try {
    _known = mark();
    return QFile::exists(_path) ? World::load(_path) : World();
} catch (const ServerFault& fault) {
    qWarning("The world can't be read: %s.\nA new one begins; the old one is kept as %s.", fault.what(),
        qUtf8Printable(setAside(_path)));
    return {};
}

void WorldFile::save(const World& world)
try {
    if (QFile::exists(_path) && mark() != _known) // another computer has played in this folder
        qWarning("Somebody else has changed the world; theirs is kept as %s.", qUtf8Printable(setAside(_path)));
    world.save(_path);
    _known = mark();
} catch (const ServerFault& fault) {
    if (!std::exchange(_hasComplained, true))
        qWarning("%s\nThe game goes on, but what changes now may be lost when it ends.", fault.what());
}

std::pair<QDateTime, qint64> WorldFile::mark() const
{
    const QFileInfo file(_path);
    return {file.lastModified(), file.size()};
}
