#include "server/ReplyFiles.h"

#include "server/Json.h"

#include <QDir>
#include <QStringBuilder>

#include <filesystem>
#include <map>

namespace {

const QLatin1String suffix(".json");
const QLatin1String situationsFolder("/situations/");

std::mutex shelvesMutex;

// The time of the file's last change; 0 if it does not exist.
qint64 stampOf(const QString& path)
{
    std::error_code missing;
    const auto time = std::filesystem::last_write_time(path.toStdString(), missing);
    return missing ? 0 : qint64(time.time_since_epoch().count());
}

// Whether this names a file or folder: no step into a value, and nothing that could lead out of the server's folder.
bool isName(const QString& name)
{
    return !name.isEmpty() && std::all_of(name.begin(), name.end(), [](QChar letter) {
        return letter.isLetterOrNumber() || letter == '_' || letter == '-' || letter == '/';
    });
}

} // namespace

struct ReplyFiles::Shelf {
    void forgetSituation(const QString& situations);
    void forgetChanges();

    std::chrono::steady_clock::time_point lastCall;
    QHash<QString, qint64> stamps; // of every path that was looked up
    QHash<QString, Value> parsed;
    QHash<QString, Made> made; // by situation and key
    QString situation;         // the last one besides the ordinary state; earlier ones are not cached
};

void ReplyFiles::Shelf::forgetSituation(const QString& situations)
{
    const auto isItsFile = [&](const auto& known) { return known.key().startsWith(situations); };
    stamps.removeIf(isItsFile);
    parsed.removeIf(isItsFile);
    made.removeIf([](const auto& made) { return !made.key().startsWith(':'); });
}

// Checks the files only after a pause between calls: nobody edits a file while playing.
void ReplyFiles::Shelf::forgetChanges()
{
    const auto now = std::chrono::steady_clock::now();
    if (now - std::exchange(lastCall, now) < pauseBeforeChanges)
        return;
    for (auto known = stamps.begin(); known != stamps.end(); ++known) {
        const qint64 stamp = stampOf(known.key());
        if (std::exchange(*known, stamp) != stamp) {
            parsed.remove(known.key());
            made.clear();
        }
    }
}

ReplyFiles::ReplyFiles(const QString& folder, const QString& situation)
    : _lock(shelvesMutex),
      _shelf(shelfOf(folder)),
      _folder(folder),
      _situation(situation)
{
    _shelf.forgetChanges();
    if (!situation.isEmpty() && std::exchange(_shelf.situation, situation) != situation)
        _shelf.forgetSituation(folder + situationsFolder);
}

QString ReplyFiles::pathOf(const QString& name, const QString& askingPath)
{
    const QStringList places = placesOf(name);
    for (const QString& place : places) {
        const QString path = place % suffix;
        if ((path != askingPath || place == places.last()) && exists(path))
            return path;
    }
    return {};
}

QString ReplyFiles::ordinaryPathOf(const QString& name) const
{
    return placesOf(name).value(_situation.isEmpty() ? 0 : 1, name) + suffix;
}

bool ReplyFiles::hasFolder(const QString& name)
{
    const QStringList places = placesOf(name);
    return std::any_of(places.begin(), places.end(), [this](const QString& place) { return exists(place); });
}

QStringList ReplyFiles::namesIn(const QString& folder)
{
    QStringList names;
    for (const QString& place : placesOf(folder)) {
        if (!exists(place))
            continue;
        for (const QString& file : QDir(place).entryList({'*' + suffix}, QDir::Files))
            names += folder + '/' + file.chopped(suffix.size());
    }
    names.sort();
    names.removeDuplicates();
    return names;
}

Value ReplyFiles::parse(const QString& path)
{
    if (!_shelf.parsed.contains(path))
        _shelf.parsed.insert(path, readJson(path));
    return _shelf.parsed.value(path);
}

void ReplyFiles::keep(const QString& key, Made made)
{
    _shelf.made.insert(_situation + ':' + key, std::move(made));
}

const ReplyFiles::Made* ReplyFiles::recall(const QString& key) const
{
    const auto made = _shelf.made.constFind(_situation + ':' + key);
    return made != _shelf.made.cend() ? &*made : nullptr;
}

ReplyFiles::Shelf& ReplyFiles::shelfOf(const QString& folder)
{
    static std::map<QString, Shelf> shelves;
    return shelves[folder];
}

// The paths, without the suffix, where a file of this name may be; the situation's first.
QStringList ReplyFiles::placesOf(const QString& name) const
{
    if (!isName(name))
        return {};
    const QString ordinary = _folder % QLatin1String(name.startsWith("world/") ? "/" : "/replies/") % name;
    if (_situation.isEmpty())
        return {ordinary};
    return {_folder % situationsFolder % _situation % '/' % name, ordinary};
}

bool ReplyFiles::exists(const QString& path)
{
    auto known = _shelf.stamps.constFind(path);
    if (known == _shelf.stamps.cend())
        known = _shelf.stamps.insert(path, stampOf(path));
    return *known != 0;
}
