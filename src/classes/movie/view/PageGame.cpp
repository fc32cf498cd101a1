#include "classes/movie/view/PageGame.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "classes/movie/model/Divive.h"
#include "classes/movie/model/MovieTranslator.h"
#include "classes/movie/view/OneShotAnimation.h"
#include "runtime/Tween.h"
#include "sound/SocialSound.h"

#include <algorithm>

static const SymbolClass<PageGame> symbol("PageGameMC");

namespace {

constexpr QSizeF emblemSize(62, 62);
constexpr QSizeF kitBarSize(250, 42);
constexpr double leastZoom = 0.65; // the ground still fills the window
constexpr double greatestZoom = 4;
constexpr double commentatorsReach = 34; // how far the commentator covers a cut-in at the left edge
constexpr int shadeComes = 2;            // frames
constexpr int shadeGoes = 9;
constexpr int curtainIsClosed = 5;

struct ActionKind {
    const char* type;
    const char* popUp;
    const char* cutIn;
    bool sounds;
};

constexpr std::array<ActionKind, 10> actionKinds{{
    {"trap_miss", "PlayerActionMiss", "PlayerActionDown", false},
    {"shoot", "PlayerActionShoot", "PlayerActionOffense", true},
    {"tackle", "PlayerActionTackle", "PlayerActionDefense", true},
    {"passcut", "PlayerActionPasscut", "PlayerActionDefense", true},
    {"catch", "PlayerActionSaving", "PlayerActionDefense", false},
    {"flick", "PlayerActionSaving", "PlayerActionDefense", true},
    {"divehead", "PlayerActionShoot", "PlayerActionOffense", true},
    {"bicycle", "PlayerActionBicycle", "PlayerActionOffense", true},
    {"volley", "PlayerActionVolley", "PlayerActionOffense", true},
    {"grounder", "PlayerActionShoot", "PlayerActionOffense", true},
}};

void playTelop(const QString& name, Container* layer)
{
    const Ref<Clip> telop = create(name);
    telop->setPosition(Config::SCREEN_WIDTH / 2.0, Config::SCREEN_HEIGHT / 2.0);
    playOnce(telop, layer);
}

// Moves a cut-in to the left edge, so that it doesn't cover the right goal.
void turnToLeftEdge(Clip& cutIn)
{
    cutIn.setPosition(Config::SCREEN_WIDTH, -commentatorsReach);
    for (Clip* const mirrored : {&cutIn, &cutIn.part("title"), &cutIn.part("name")})
        mirrored->setScaleX(-1);
}

} // namespace

PageGame::PageGame()
{
    setTouchable(false);
    _gameObjects->setScale(MovieTranslator::correctedScreenScale);
    _gameObjects->setVisible(false);
    _scoreBar->setVisible(false);
    _pkScoreBoard->setVisible(false);
    _playerInfo->setVisible(false);
}

void PageGame::init(
    const MovieTeamsInfo& info, const Ref<MovieTeamPlayerAvatarInfo>& avatars, FieldArt& art, bool isFirst)
{
    _avatars = avatars;
    _phaseTxt->setText(isFirst ? "1st" : "2nd");
    showMinute(isFirst ? 0 : 45);
    updateScore(info.score);
    _pitch->init(_window->scaleX() * MovieTranslator::correctedScreenScale, art.ground);
    const auto& [left, right] = info.teams;
    const auto [first, second] = Divive::getGKColor(left.color, right.color);
    setTeamAnime(Config::TEAM_IDX_BLUE, left, art.kit(left.color), art.kit("gk_" + (isFirst ? first : second)));
    setTeamAnime(Config::TEAM_IDX_RED, right, art.kit(right.color), art.kit("gk_" + (isFirst ? second : first)));
    for (int i = 0; i < _scoreBar->childCount(); ++i)
        _undrawn.emplace_back(_scoreBar->childAt(i));
    on(Event::Frame, {this, &PageGame::drawAhead});
}

void PageGame::kickOff(Container* presentation)
{
    _pitch->kickOff();
    _gameObjects->setVisible(true);
    _scoreBar->setVisible(true);
    playTelop("kickoffanim", presentation);
}

void PageGame::updatePlay(const PlayInfo& play)
{
    if (!_pkScoreBoard->visible()) // no clock runs in a shoot-out
        showMinute(MovieTranslator::frame2GameTime(play.frame));
    _pitch->updatePlay(play);
}

void PageGame::pause()
{
    _pitch->pause();
    _shade->gotoAndPlay(shadeComes);
}

// Replaces the players who were substituted, and ends the shade. The figures move on with the next frame of play.
void PageGame::resume()
{
    for (const ReplacePlayerInfo& change : std::exchange(_changes, {})) {
        if (Player* const player = _pitch->find(change.out.iid))
            setPlayer(*player, change.in.iid);
    }
    _shade->gotoAndPlay(shadeGoes);
}

void PageGame::updatePlayer(const Sides<Eleven<QString>>& names)
{
    for (int team = 0; team < Config::TEAM_NUM; ++team) {
        for (int slot = 0; const QString& name : names[size_t(team)])
            _pitch->player(team, slot++).setName(name);
    }
}

void PageGame::replacePlayer(const ReplacePlayerInfo& change)
{
    _changes.push_back(change);
}

void PageGame::updateScore(const Sides<int>& score)
{
    _scoreTxt->setText(scoreText(score));
}

void PageGame::showGoal(const Sides<int>& score)
{
    _pitch->bulgeNet();
    showTelop("text_goal");
    updateScore(score);
}

void PageGame::updateBallInfo(const BallInfo& holder)
{
    _playerInfo->setVisible(true);
    if (Picture* const picture = _avatars->getPlayer2FromIid(holder.iid)) {
        _holderAvatar->removeChildren();
        _holderAvatar->addChild(picture);
    }
    _holderName->setText(holder.name);
    _pitch->markHolder(holder.iid);
    showPosition(_holderPosition, holder.position);
    _staminaBar->setScaleX(holder.stamina);
}

void PageGame::updatePlayerAction(const ActionInfo& action)
{
    const auto known = std::ranges::find(actionKinds, action.type, &ActionKind::type);
    if (known == actionKinds.end())
        return;
    if (known->sounds)
        SocialSound::instance().onPlaySe("goal_short");
    if (action.figure)
        _pitch->player(action.figure->team, action.figure->slot).popUp(known->popUp);
    showCutIn(known->cutIn, action);
}

void PageGame::showMinute(int minute)
{
    if (std::exchange(_minute, minute) != minute)
        _timeTxt->setText(QString("%1分").arg(minute));
}

void PageGame::showTelop(const QString& symbol)
{
    playTelop(symbol, _fieldBase);
}

void PageGame::showCurtain()
{
    if (const Ref<Clip> held = std::exchange(_heldCurtain, nullptr))
        return held->play();
    _curtainBase->removeChildren();
    playOnce(create("Curtain"), _curtainBase);
}

void PageGame::holdCurtain()
{
    const Ref<Clip> curtain = create("Curtain");
    curtain->atFrame(curtainIsClosed, {curtain.get(), &Clip::stop});
    _curtainBase->removeChildren();
    playOnce(curtain, _curtainBase);
    _heldCurtain = curtain;
}

void PageGame::initPKScore()
{
    showTelop("pk_result_mov");
    _pkScoreBoard->showKicks({});
    _pkScoreBoard->setVisible(true);
}

void PageGame::updatePKScore(const ShootOutInfo& shootOut)
{
    _pkScoreBoard->showKicks(shootOut);
}

void PageGame::removePKScore()
{
    tween(_pkScoreBoard, 0.3s, {.opacity = 0, .ease = Ease::Linear});
}

void PageGame::scaleField(double difference)
{
    _gameObjects->setScale(std::clamp(_gameObjects->scaleX() + difference, leastZoom, greatestZoom));
    _pitch->setZoom(_gameObjects->scaleX() / MovieTranslator::correctedScreenScale);
}

bool PageGame::fixMode()
{
    return _pitch->fixMode();
}

void PageGame::setTeamAnime(int index, const MovieTeam& team, const SharedKit& kit, const SharedKit& keeperKit)
{
    _pitch->addTeam(index, kit, keeperKit);
    for (int slot = 0; const MovieInitPlayerInfo& member : team.players) {
        Player& player = _pitch->player(index, slot++);
        setPlayer(player, member.iid);
        player.setName(member.name);
        _undrawn.emplace_back(&player);
    }

    const QString side = index == Config::TEAM_IDX_BLUE ? "l" : "r";
    _scoreBar->part<TextField>(side + "nameTxt").setText(team.name);
    showDataPicture(&_scoreBar->part(side + "emblemBase"), team.emblem, emblemSize);
    showLibraryPicture(&_scoreBar->part(side + "bar"), "CommonTeamColorBar" + team.color, kitBarSize);
    showLibraryPicture(&_pkScoreBoard->part(side + "kit"), "CommonTeamColorSquare" + team.color);
}

void PageGame::setPlayer(Player& player, qint64 iid)
{
    player.setPlayer(iid, _avatars->colorsOf(iid), isOwnMember({{"iid", iid}}));
}

// Draws one object per frame during the presentation, so that the kick-off is not delayed: art and texts keep their
// pictures.
void PageGame::drawAhead()
{
    if (_undrawn.empty())
        return off(Event::Frame);
    Picture::of(*_undrawn.back());
    _undrawn.pop_back();
}

void PageGame::showCutIn(const QString& symbol, const ActionInfo& action)
{
    Avatar* const avatar = _avatars->getPlayerFromIid(action.iid);
    if (!avatar)
        return;
    const Ref<Clip> cutIn = create(symbol);
    avatar->executeStand();
    cutIn->part("avatar").addChild(avatar);
    cutIn->part<TextField>("name.nameTxt").setText(action.name);
    if (_pitch->isBallAtRightEnd())
        turnToLeftEdge(*cutIn);
    playOnce(cutIn, _fieldBase);
}
