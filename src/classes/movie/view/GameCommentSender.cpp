#include "classes/movie/view/GameCommentSender.h"

#include "runtime/Library.h"

static const SymbolClass<GameCommentSender> symbol("CommentMC");

void GameCommentSender::setInitSettings(const Match&, const Handler<const QString&>&) {}
void GameCommentSender::setGameFrame(int) {}
