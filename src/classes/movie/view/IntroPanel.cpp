#include "classes/movie/view/IntroPanel.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "classes/movie/model/Formation.h"
#include "classes/movie/model/MovieTranslator.h"
#include "runtime/Library.h"

#include <QRandomGenerator>

using namespace Config;

static const SymbolClass<IntroPanel> symbol("IntroMC");

namespace {

constexpr QRectF miniPitch(334, 118, 584, 420); // one half, the goal line below
constexpr QPointF longestLawnOffset(200, 100);
constexpr QSizeF emblemSize(66, 66);
constexpr QSizeF portraitSize(144, 162);
constexpr QSizeF flagSize(30, 20);
constexpr QColor ownNameColor(0x1b, 0x2a, 0x63);

// Either side attacks upwards.
QPointF placeOnMiniPitch(QPointF spot, int side)
{
    if (side == TEAM_IDX_RED)
        spot = QPointF(FIELD_WIDTH, FIELD_HEIGHT) - spot;
    return miniPitch.bottomLeft()
        + QPointF(MovieTranslator::getCoordYFromGameField(spot.y(), miniPitch.width()),
            -MovieTranslator::getCoordXFromGameField(spot.x(), miniPitch.height()));
}

void updateMemberElement(Clip& member, const MovieInitPlayerInfo& player, int side, Avatar* avatar)
{
    const QPointF place = placeOnMiniPitch(player.spot, side);
    member.setPosition(place.x(), place.y());
    member.setVisible(false);
    TextField& nameTxt = member.part<TextField>("e.name_txt");
    nameTxt.setText(player.name);
    const bool isOwn = isOwnMember({{"iid", player.iid}});
    markOwn(member.part("e"), isOwn);
    nameTxt.setColor(isOwn ? ownNameColor : Qt::white);
    showPosition(&member.part("e.label"), player.position);
    if (avatar) {
        avatar->executeStand();
        member.part("e.avatar").addChild(avatar);
    }
}

} // namespace

void IntroPanel::fill(const MovieTeamsInfo& info, int side, const MovieTeamPlayerAvatarInfo& avatars)
{
    const MovieTeam& team = info.teams[side];
    _teamNameTxt->setText(team.name);
    _leagueNameTxt->setText(info.leagueAndPlace(side, "(%1位)"));
    _headTxt->setText(team.head);
    _strategyTxt->setText(team.strategy);
    _formationTxt->setText(Formation::getNameFormId(team.formationId));
    _statusMc->show(team.status);
    showLibraryPicture(_teamNameBack, "CommonTeamColorBar" + team.color);
    showDataPicture(_emblemBase, team.emblem, emblemSize);
    showDataPicture(_headBase, team.headFileName, portraitSize);
    showStretchedPicture(_countryBase, team.headCountryFileName, flagSize);
    for (int i = 0; i < PLAYER_NUM; ++i)
        updateMemberElement(*_members[i], team.players[i], side, avatars.getPlayerFromIid(team.players[i].iid));

    QRandomGenerator* const random = QRandomGenerator::global();
    _fieldMC->setPosition(-random->bounded(longestLawnOffset.x()), -random->bounded(longestLawnOffset.y()));
}

void IntroPanel::reveal(int member)
{
    _members[member]->setVisible(true);
    _members[member]->gotoAndPlay(1);
}

void IntroPanel::drift()
{
    _fieldMC->setX(_fieldMC->x() - 1);
}
