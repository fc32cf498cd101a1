#include "server/Overlay.h"

#include "server/ReplyReader.h"
#include "server/ValuePath.h"

// When the user chooses another main player, the overlay stays with the former one, who is now among the others.
static QStringList placeIn(const Value& played, const Value& laid, QStringList steps)
{
    const QString covered = laid["main"]["iid"].text();
    if (steps.first() == "main" && played["main"]["iid"].text() != covered)
        steps = QStringList{"others", "iid=" + covered} + steps.sliced(1);
    return steps;
}

Overlay::Overlay(const QString& folder, const QString& situation) : _folder(folder), _situation(situation)
{
    ReplyFiles files(folder, situation);
    for (const QString& name : files.namesIn("world")) {
        const Value file = files.parse(files.pathOf(name));
        if (file["$use"].text() != name) // not an overlay, but another initial state
            continue;
        for (const Value::Entry& entry : file.entries()) {
            if (!entry.key.startsWith('$'))
                _entries[name.section('/', 1)] += entry.key;
        }
    }
}

void Overlay::cover(World& world)
{
    for (auto& [account, record] : world.accounts) {
        if (_entries.isEmpty() || _covered.contains(account))
            continue;
        std::map<QString, Subject>& subjects = _covered[account];
        for (const QString& name : _entries.keys())
            subjects[name] = lay(record, name);
        for (const auto& [name, subject] : subjects)
            record[name] = subject.laid;
    }
}

Overlay::Subject Overlay::lay(const World::Record& record, const QString& subject) const
{
    const auto start = [&](const QString& situation, const World::Record& current) {
        ReplyFiles files(_folder, situation);
        const Value noArgs;
        return ReplyReader(files, noArgs, current).readStart("world/" + subject);
    };
    World::Record before = record;
    const bool wasStored = !before.try_emplace(subject).second;
    if (!wasStored)
        before[subject] = start({}, record);
    return {before[subject], wasStored, start(_situation, before)};
}

World Overlay::beneath(World world) const
{
    for (const auto& [account, subjects] : _covered) {
        World::Record& record = world.accounts.at(account);
        for (const auto& [name, subject] : subjects) {
            Value& played = record.at(name);
            if (played != subject.laid)
                uncover(name, subject, played);
            else if (subject.wasStored)
                played = subject.before;
            else
                record.erase(name);
        }
    }
    return world;
}

void Overlay::uncover(const QString& name, const Subject& subject, Value& played) const
{
    for (const QString& path : _entries[name]) {
        const QStringList steps = path.split('/');
        const std::optional<Value> before = findPart(subject.before, steps);
        const std::optional<Value> laid = findPart(subject.laid, steps);
        const QStringList place = placeIn(played, subject.laid, steps);
        const std::optional<Value> now = findPart(played, place);
        if (now == laid && before)
            editPart(played, place) = *before;
        else if (now == laid)
            removePart(played, place);
        else if (now && before && steps.contains("status")) // keep what the player has gained
            editPart(played, place) = before->integer() + now->integer() - laid->integer();
    }
}
