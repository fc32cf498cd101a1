#include "classes/movie/controller/GameIntroController.h"

#include "runtime/Tween.h"

using namespace Config;

static const SymbolClass<GameIntroController> symbol("GameIntroController");

namespace {

constexpr Seconds logoTime = 2s;
constexpr Seconds fadeInTime = 0.5s;
constexpr Seconds fadeOutTime = 1s;
constexpr int countPerMember = 15;
constexpr int countPerPanel = 270;

void fadeAway(Clip* clip, Seconds time)
{
    tween(clip, time, {.opacity = 0, .ease = Ease::Linear}, {clip, [clip] { clip->removeFromParent(); }});
}

} // namespace

void GameIntroController::startAnim(
    const MovieTeamsInfo& info, const Ref<MovieTeamPlayerAvatarInfo>& avatars, const Handler<>& onEnd, bool isFirst)
{
    _onEnd = onEnd;
    for (const int side : {TEAM_IDX_BLUE, TEAM_IDX_RED}) {
        _panels[side] = create<IntroPanel>();
        _panels[side]->fill(info, side, *avatars);
    }
    if (isFirst) {
        after(logoTime, {this, &GameIntroController::prepareBlue});
    } else {
        _logo->gotoAndStop(_logo->frameCount()); // it fades at once: its animation is skipped
        prepareBlue();
    }
    on(Event::Frame, {this, &GameIntroController::onFrame});
}

void GameIntroController::onFrame()
{
    switch (_phase) {
    case SHOW_LOGO: break;
    case SHOW_BLUE: showMember(*_panels[TEAM_IDX_BLUE]); break;
    case PREPARE_RED: prepareRed(); break;
    case SHOW_RED: showMember(*_panels[TEAM_IDX_RED]); break;
    case SHOW_END: showEnd(); break;
    }
}

void GameIntroController::prepareBlue()
{
    fadeAway(_logo, fadeInTime);
    beginPanel(TEAM_IDX_BLUE, SHOW_BLUE);
    _panels[TEAM_IDX_BLUE]->setOpacity(0);
    tween(_panels[TEAM_IDX_BLUE], fadeInTime, {.opacity = 1, .ease = Ease::Linear});
}

void GameIntroController::prepareRed()
{
    std::exchange(_panels[TEAM_IDX_BLUE], nullptr)->removeFromParent();
    beginPanel(TEAM_IDX_RED, SHOW_RED);
}

void GameIntroController::beginPanel(int side, Phase phase)
{
    _phase = phase;
    _counter = 0;
    _revealed = 0;
    addChild(_panels[side]);
}

void GameIntroController::showMember(IntroPanel& panel)
{
    panel.drift();
    if (_counter > countPerPanel)
        _phase = Phase(_phase + 1);
    if (_revealed < PLAYER_NUM && countPerMember * (_revealed + 1) < _counter)
        panel.reveal(_revealed++);
    _counter += _speed;
}

void GameIntroController::showEnd()
{
    off(Event::Frame);
    fadeAway(std::exchange(_panels[TEAM_IDX_RED], nullptr), fadeOutTime);
    _onEnd();
}
