// The file in which a world outlives its server. It belongs to one server at a time.
#pragma once

#include "server/World.h"

#include <QDateTime>
#include <QFile>

class WorldFile {
public:
    explicit WorldFile(const QString& path); // throws a ServerFault while another server has it

    World load(); // a fresh one where there is none; one that can't be read is set aside

    // A device that is full keeps nobody from playing: the console is told, once.
    void save(const World& world);

private:
    std::pair<QDateTime, qint64> mark() const; // another one, when somebody else has written the file

    const QString _path;
    QFile _lock;
    std::pair<QDateTime, qint64> _known; // of the file that was read or written last
    bool _hasComplained = false;
};
