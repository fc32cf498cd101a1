#include "classes/common/team/TeamBlocks.h"

#include "classes/common/fashion/KitPicture.h"
#include "classes/common/library/Amount.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "classes/common/team/Strategy.h"
#include "runtime/Library.h"
#include "social/LeagueName.h"

static const SymbolClass<TeamTitle> titleSymbol("TeamTitle");
static const SymbolClass<TeamValues> valuesSymbol("TeamValues");
static const SymbolClass<TeamTotal> totalSymbol("TeamTotal");
static const SymbolClass<TeamCoach> coachSymbol("TeamCoach");
static const SymbolClass<TeamFormation> formationSymbol("TeamFormation");
static const SymbolClass<TeamMembers> membersSymbol("TeamMembers");
static const SymbolClass<TeamPositionCounts> positionCountsSymbol("TeamPositionCounts");
static const SymbolClass<TeamStadium> stadiumSymbol("TeamStadium");
static const SymbolClass<TeamKits> kitsSymbol("TeamKits");

namespace {

constexpr QSizeF emblemSize(72, 72);
constexpr QSizeF portraitSize(200, 225);
constexpr QSizeF formationSize(370, 257);
constexpr QSizeF stadiumSize(280, 180);
constexpr double strategyOpacity = 0.8;
constexpr int noPosition = -1;

void showMember(const Clip& row, const Value& member, const Value& position)
{
    const StatusSummary status = getPlayerStatus(member);
    markOwn(row, isOwnMember(member));
    showPosition(&row.part("box"), position.isNothing() ? noPosition : position.integer());
    row.part<TextField>("nameTxt").setText(member["name"]);
    row.part<TextField>("literacyTxt").setText(convertStatusRank(status.literacy));
    row.part<TextField>("ofTxt").setText(convertStatusRank(status.of));
    row.part<TextField>("dfTxt").setText(convertStatusRank(status.df));
    row.part<TextField>("mentalTxt").setText(convertStatusRank(status.mental));
}

QString people(qint64 count)
{
    return QString("%1人").arg(count);
}

} // namespace

void TeamTitle::show(const TeamProfile& team)
{
    const QString place = team.rank.isEmpty() ? QString() : QString("（%1位）").arg(team.rank);
    _nameTxt->setText(team.name);
    _leagueTxt->setText(onConvertLeagueName(team.galaxyId) + place);
    showDataPicture(_embBox, team.emblem["filename"].text(), emblemSize);
}

void TeamValues::show(const TeamProfile& team)
{
    _statusMc->show(team.status());
}

void TeamTotal::show(const TeamProfile& team)
{
    _totalTxt->setText(team.status().total());
}

void TeamCoach::show(const TeamProfile& team)
{
    _headTxt->setText(team.head["name"]);
    showLibraryPicture(_flagBox, team.head["country"].text());
    if (_portraitBox)
        showDataPicture(_portraitBox, team.head["filename"].text(), portraitSize);
}

void TeamFormation::show(const TeamProfile& team)
{
    const QString strategy = team.strategy["name"].text();
    _formationTxt->setText(team.formation["name"]);
    _tacticsTxt->setText(strategy);
    if (!_fbox)
        return;
    showStretchedPicture(_fbox, team.formation["filename"].text(), formationSize);
    if (team.formation.isNothing())
        return;
    const int id = team.givenStrategyId.value_or(strategyId(strategy));
    if (const Ref<Clip> overlay = create("TeamStrategy" + strategyPictureNumber(id))) {
        overlay->setOpacity(strategyOpacity);
        _fbox->addChild(overlay);
    }
}

void TeamMembers::show(const TeamProfile& team)
{
    for (int i = 0; i < _rows.size(); ++i) {
        const Value& member = team.members[i];
        _rows[i]->setVisible(!member.isNothing());
        if (!member.isNothing())
            showMember(
                *_rows[i], member, team.badges == TeamProfile::Badges::Slot ? team.positions[i] : member["position"]);
    }
}

void TeamPositionCounts::show(const TeamProfile& team)
{
    for (const QString key : {"cfw", "rfw", "lfw", "omf", "dmf", "rmf", "lmf", "cdf", "rdf", "ldf", "gk"})
        part<TextField>(key + "CountTxt").setText(people(team.positionsCount[key].integer()));
    qint64 all = 0;
    for (const Value::Entry& position : team.positionsCount.entries())
        all += position.value.integer();
    _countTxt->setText(people(all));
}

void TeamStadium::show(const TeamProfile& team)
{
    _nameTxt->setText(team.stadium["name"]);
    showAmount(_moneyTxt, team.stadium["earn_high"].integer(), "QN$", Qt::black);
    showDataPicture(_sbox, team.stadium["filename"].text(), stadiumSize);
}

void TeamKits::show(const TeamProfile& team)
{
    const QString folder = team.homeKit["file_path"].text(); // of both kits
    showKit(_home, folder, team.homeKit);
    showKit(_away, folder, team.awayKit);
}
