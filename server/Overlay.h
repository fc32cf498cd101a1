// What a situation lays over the records of the accounts while it is played: the files in its world/ that extend their
// own subject. Only what lies beneath is stored.
#pragma once

#include "server/World.h"

#include <QHash>
#include <QStringList>

class Overlay {
public:
    Overlay() = default;
    Overlay(const QString& folder, const QString& situation); // the server's folder

    void cover(World& world); // the accounts that it doesn't cover yet

    // What is left of this world without it. What the user has done meanwhile stays done.
    World beneath(World world) const;

private:
    struct Subject {
        Value before;
        bool wasStored; // else it was as its file says
        Value laid;
    };

    Subject lay(const World::Record& record, const QString& subject) const;
    void uncover(const QString& name, const Subject& subject, Value& played) const;

    QString _folder;
    QString _situation;
    QHash<QString, QStringList> _entries;                   // by subject, the paths that it lays something over
    std::map<QString, std::map<QString, Subject>> _covered; // by account and subject
};
