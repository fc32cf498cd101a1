#include "server/WorldFile.h"

#include "platform/Folder.h"
#include "server/Json.h"

#include <sys/file.h>

WorldFile::WorldFile(const QString& path) : _path(path), _lock(path + ".lock")
{
    QDir().mkpath(QFileInfo(path).path());
    const bool hasLock = _lock.open(QIODevice::WriteOnly); // the system frees it, however a game ends
    if (hasLock && flock(_lock.handle(), LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
        throw ServerFault("The game is still open: close it first. Both would keep their world in " + path + '.');
}

World WorldFile::load() const
try {
    return QFile::exists(_path) ? World::load(_path) : World();
} catch (const ServerFault& fault) {
    qWarning("The world can't be read: %s.\nA new one begins; the old one is kept as %s.", fault.what(),
        qUtf8Printable(setAside(_path)));
    return {};
}

void WorldFile::save(const World& world)
try {
    world.save(_path);
} catch (const ServerFault& fault) {
    if (!std::exchange(_hasComplained, true))
        qWarning("%s\nThe game goes on, but what changes now may be lost when it ends.", fault.what());
}
