#include "tests/harness/Road.h"

#include "base/SourcePath.h"

#include <QDir>
#include <QRegularExpression>

#include <algorithm>

namespace {

[[noreturn]] void fail(const QString& fault)
{
    throw std::runtime_error(fault.toStdString());
}

void readFile(const QFileInfo& info, std::vector<Road>& roads)
{
    static const QRegularExpression form(R"(^(\w+):\s+(.+)$)");
    QFile file(info.filePath());
    if (!file.open(QIODevice::ReadOnly))
        fail("can't read " + info.filePath());
    for (int number = 1; !file.atEnd(); ++number) {
        const QString line = QString::fromUtf8(file.readLine()).trimmed();
        if (line.isEmpty() || line.startsWith('#'))
            continue;
        const QRegularExpressionMatch match = form.match(line);
        const Road road{info.baseName() + '/' + match.captured(1), match.captured(2)};
        const QString place = QString("tests/roads/%1:%2: ").arg(info.fileName()).arg(number);
        if (!match.hasMatch())
            fail(place + "a road is written \"name: step step\"");
        if (std::ranges::find(roads, road.name, &Road::name) != roads.end())
            fail(place + "there is a road " + road.name + " already");
        roads.push_back(road);
    }
}

// Splits a line at its spaces, except between quotes.
QStringList wordsOf(const QString& line)
{
    static const QRegularExpression word(R"((?:"[^"]*"|\S)+)");
    QStringList words;
    for (const QRegularExpressionMatch& match : word.globalMatch(line))
        words.append(match.captured().remove('"'));
    return words;
}

// Replaces each step `road:NAME` by the steps of that road. `within` names the roads around the steps, innermost last.
QStringList spelledOut(const QStringList& steps, const QStringList& within)
{
    QStringList plain;
    for (const QString& step : steps) {
        if (!step.startsWith("road:")) {
            plain.append(step);
            continue;
        }
        QString name = step.section(':', 1);
        if (!name.contains('/') && !within.isEmpty())
            name.prepend(within.last().section('/', 0, 0) + '/');
        const auto road = std::ranges::find(allRoads(), name, &Road::name);
        if (road == allRoads().end())
            fail("there is no road " + name);
        if (within.contains(name))
            fail("the road " + name + " goes on from itself");
        plain += spelledOut(wordsOf(road->line), within + QStringList(name));
    }
    return plain;
}

} // namespace

QStringList Road::steps() const
{
    return spelledOut(wordsOf(line), {name});
}

const std::vector<Road>& allRoads()
{
    static const std::vector<Road> all = [] {
        std::vector<Road> roads;
        for (const QFileInfo& file : QDir(sourcePath("tests/roads")).entryInfoList({"*.txt"}, QDir::Files, QDir::Name))
            readFile(file, roads);
        return roads;
    }();
    return all;
}

std::vector<Road> roadsNamed(const QStringList& words)
{
    std::vector<Road> named = words.isEmpty() ? allRoads() : std::vector<Road>();
    for (const QString& word : words) {
        const auto pattern = QRegularExpression::fromWildcard(word.contains('/') ? word : word + "/*");
        const size_t before = named.size();
        std::ranges::copy_if(
            allRoads(), std::back_inserter(named), [&](const Road& road) { return road.name.contains(pattern); });
        if (named.size() == before)
            fail("there is no road or scene " + word);
    }
    return named;
}

QStringList spelledOut(const QStringList& steps)
{
    return spelledOut(steps, {});
}
