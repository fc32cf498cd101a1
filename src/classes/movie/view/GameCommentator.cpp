#include "classes/movie/view/GameCommentator.h"

#include "runtime/Library.h"

static const SymbolClass<GameCommentator> symbol("GameCommentator");

void GameCommentator::playCommentator(Pose, const QString&) {}
void GameCommentator::setCommentatorComment(const CommentatorInfo&) {}
