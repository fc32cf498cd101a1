#include "server/ReplyFiles.h"

#include "server/Json.h"

#include <QDir>

#include <filesystem>
#include <mutex>

namespace {

const QLatin1String suffix(".json");

struct Kept {
    Value value;
    ReplyFiles::Stamps stamps;
};

std::mutex keptMutex;
QHash<QString, Kept> parsedFiles;
QHash<QString, Kept> results;

Kept take(const QHash<QString, Kept>& shelf, const QString& key)
{
    const std::lock_guard lock(keptMutex);
    return shelf.value(key);
}

void put(QHash<QString, Kept>& shelf, const QString& key, const Kept& kept)
{
    const std::lock_guard lock(keptMutex);
    shelf.insert(key, kept);
}

// Nothing that could lead out of the server's folder, or that is a step into a value.
bool isName(const QString& name)
{
    return !name.isEmpty() && std::all_of(name.begin(), name.end(), [](QChar letter) {
        return letter.isLetterOrNumber() || letter == '_' || letter == '-' || letter == '/';
    });
}

} // namespace

QString ReplyFiles::pathOf(const QString& name, const QString& askingPath)
{
    const QStringList places = placesOf(name);
    for (const QString& place : places) {
        const QString path = place + suffix;
        if ((path != askingPath || place == places.last()) && lookAt(path) != 0)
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
    return std::any_of(places.begin(), places.end(), [this](const QString& place) { return lookAt(place) != 0; });
}

QStringList ReplyFiles::namesIn(const QString& folder)
{
    QStringList names;
    for (const QString& place : placesOf(folder)) {
        lookAt(place);
        for (const QString& file : QDir(place).entryList({'*' + suffix}, QDir::Files))
            names += folder + '/' + file.chopped(suffix.size());
    }
    names.sort();
    names.removeDuplicates();
    return names;
}

Value ReplyFiles::parse(const QString& path)
{
    const Stamps stamps{{path, lookAt(path)}};
    Kept kept = take(parsedFiles, path);
    if (kept.stamps != stamps) {
        kept = {readJson(path), stamps};
        put(parsedFiles, path, kept);
    }
    return kept.value;
}

std::optional<Value> ReplyFiles::recall(const QString& key)
{
    const Kept kept = take(results, _situation + ':' + key);
    if (kept.stamps.isEmpty())
        return std::nullopt;
    for (auto stamp = kept.stamps.begin(); stamp != kept.stamps.end(); ++stamp) {
        if (stampOf(stamp.key()) != stamp.value())
            return std::nullopt;
    }
    _lookedAt.insert(kept.stamps);
    return kept.value;
}

void ReplyFiles::keep(const QString& key, const Value& value)
{
    put(results, _situation + ':' + key, {value, _lookedAt});
}

// The situation's first.
QStringList ReplyFiles::placesOf(const QString& name) const
{
    if (!isName(name))
        return {};
    const QString ordinary = _folder + (name.startsWith("world/") ? "/" : "/replies/") + name;
    if (_situation.isEmpty())
        return {ordinary};
    return {_folder + "/situations/" + _situation + '/' + name, ordinary};
}

qint64 ReplyFiles::lookAt(const QString& path)
{
    return _lookedAt[path] = stampOf(path);
}

qint64 ReplyFiles::stampOf(const QString& path)
{
    if (const auto known = _known.constFind(path); known != _known.cend())
        return *known;
    std::error_code missing;
    const auto time = std::filesystem::last_write_time(path.toStdString(), missing);
    return _known[path] = missing ? 0 : qint64(time.time_since_epoch().count());
}
