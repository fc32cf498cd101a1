#include "classes/movie/model/Divive.h"

#include <QStringList>

namespace {

// A league's id is the base number of its class, A to M, plus the number of its group.
constexpr qint64 GAME_TYPE_FILTER = 100000;
constexpr qint64 GAME_TYPE_GALAXY_A = 2100000;
constexpr qint64 GAME_TYPE_GALAXY_MAX = 3400000;

struct KeeperKit {
    const char* color;
    const char* clashesWith;
};
constexpr KeeperKit keeperKits[] = {{"yellow", "yellow"}, {"grey", "black"}, {"purple", "purple"}};

QString classLetter(qint64 galaxyId)
{
    if (galaxyId < GAME_TYPE_GALAXY_A || galaxyId >= GAME_TYPE_GALAXY_MAX)
        return {};
    return QChar('A' + int((galaxyId - GAME_TYPE_GALAXY_A) / GAME_TYPE_FILTER));
}

} // namespace

QString Divive::getClass(qint64 galaxyId)
{
    return galaxyId % GAME_TYPE_FILTER == 0 ? QString() : classLetter(galaxyId).toLower();
}

QString Divive::getName(qint64 galaxyId)
{
    const QString letter = classLetter(galaxyId);
    if (letter.isEmpty())
        return {};
    return "リーグ" + letter + (letter == "A" ? QString() : QString::number(galaxyId % GAME_TYPE_FILTER));
}

std::array<QString, 2> Divive::getGKColor(const QString& lColor, const QString& rColor)
{
    QStringList free;
    for (const KeeperKit& kit : keeperKits) {
        if (lColor != kit.clashesWith && rColor != kit.clashesWith)
            free << kit.color;
    }
    return {free.first(), free.value(1, free.first())};
}
