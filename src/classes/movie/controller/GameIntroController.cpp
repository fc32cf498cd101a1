#include "classes/movie/controller/GameIntroController.h"

#include "runtime/Library.h"

static const SymbolClass<GameIntroController> symbol("GameIntroController");

void GameIntroController::startAnim(
    const MovieTeamsInfo&, const Ref<MovieTeamPlayerAvatarInfo>&, const Handler<>&, bool)
{
}
void GameIntroController::setAnimSpeed(int) {}
