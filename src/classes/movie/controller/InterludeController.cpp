#include "classes/movie/controller/InterludeController.h"

#include "runtime/Library.h"

static const SymbolClass<InterludeController> symbol("InterludeController");

void InterludeController::setupCardAnimation(const WarningPlayerInfo&) {}
void InterludeController::setupReplaceAnimation(const ReplacePlayerInfo&, const MovieTeamsInfo&) {}
void InterludeController::show(const Ref<MovieTeamPlayerAvatarInfo>&, const Handler<>&) {}
