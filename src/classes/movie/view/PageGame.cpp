#include "classes/movie/view/PageGame.h"

#include "runtime/Library.h"

static const SymbolClass<PageGame> symbol("PageGameMC");

void PageGame::init(const MovieTeamsInfo&, const Ref<MovieTeamPlayerAvatarInfo>&, bool) {}
void PageGame::kickOff() {}
void PageGame::updatePlay(const PlayInfo&) {}
void PageGame::updatePlayer(const Sides<Eleven<QString>>&) {}
void PageGame::updateScore(const Sides<int>&) {}
void PageGame::updateBallInfo(const BallInfo&) {}
void PageGame::updatePlayerAction(const ActionInfo&) {}
void PageGame::showMinute(int) {}
void PageGame::showTelop(const QString&) {}
void PageGame::showCurtain() {}
void PageGame::initPKScore() {}
void PageGame::updatePKScore(const Sides<std::vector<Kick>>&) {}
void PageGame::scaleField(double) {}
void PageGame::fixMode() {}
