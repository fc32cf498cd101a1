// Keeps a world in a file, from one run of the server to the next. One server at a time may use the file.
#pragma once

#include "server/World.h"

#include <QDateTime>
#include <QFile>

class WorldFile {
public:
    explicit WorldFile(const QString& path); // throws a ServerFault while another server uses it

    World load(); // a new world if there is no file; an unreadable one is renamed

    // A failure, such as a full device, does not end the game: it is only logged, once.
    void save(const World& world);

private:
    std::pair<QDateTime, qint64> mark() const; // changes when another program writes the file

    const QString _path;
    QFile _lock;
    std::pair<QDateTime, qint64> _known; // after the last load or save
    bool _hasComplained = false;
};
