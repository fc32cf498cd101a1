// The changes that a situation makes to the accounts' records while it is played. They come from the files in its
// folder world/ that `$use` their own name. The records are stored without them.
#pragma once

#include "server/World.h"

#include <QHash>
#include <QStringList>

class Overlay {
public:
    Overlay() = default;
    Overlay(const QString& folder, const QString& situation); // the server's folder

    void cover(World& world); // applies the overlay to accounts that don't have it yet

    // Returns this world without the overlay. What the user has changed meanwhile is kept.
    World beneath(World world) const;

private:
    struct Subject {
        Value before;
        bool wasStored; // false: the account had not changed it yet
        Value laid;
    };

    Subject lay(const World::Record& record, const QString& subject) const;
    void uncover(const QString& name, const Subject& subject, Value& played) const;

    QString _folder;
    QString _situation;
    QHash<QString, QStringList> _entries;                   // by subject, the paths that the overlay changes
    std::map<QString, std::map<QString, Subject>> _covered; // by account and subject
};
