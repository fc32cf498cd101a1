#include "classes/movie/controller/CommentController.h"

#include "runtime/Library.h"

static const SymbolClass<CommentController> symbol("CommentController");

void CommentController::init(const Ref<MovieCommentInfo>&) {}
void CommentController::update(int) {}
void CommentController::addComment(const QString&) {}
