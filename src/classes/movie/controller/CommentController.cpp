#include "classes/movie/controller/CommentController.h"

#include "classes/movie/model/Config.h"

#include <QRandomGenerator>

static const SymbolClass<CommentController> symbol("CommentController");

namespace {

constexpr double stepPerFrame = 5;
constexpr double gapAfterName = 8;
constexpr double highestEdge = 84; // they flow between the score bar and the commentator's line
constexpr double lowestEdge = 484;
constexpr qsizetype longestText = 100; // a line is drawn as one picture

void fill(TextField& field, const QString& text)
{
    field.setGrowing(true);
    field.setText(text.size() > longestText ? text.left(longestText) + "…" : text);
}

} // namespace

void CommentController::init(const Ref<MovieCommentInfo>& comments)
{
    _commentInfo = comments;
    setTouchable(false);
}

void CommentController::update(int frame)
{
    for (const MovieCommentInfo::Comment& comment : _commentInfo->getData(frame))
        showComment(comment.name, comment.msg);
    for (const Ref<Clip>& comment : _showedComments) {
        comment->setX(comment->x() - stepPerFrame);
        if (comment->x() + comment->width() < 0)
            comment->removeFromParent();
    }
    std::erase_if(_showedComments, [](const Ref<Clip>& comment) { return !comment->parent(); });
}

void CommentController::addComment(const QString& msg)
{
    showComment(_commentInfo->playerName(), msg);
}

void CommentController::showComment(const QString& name, const QString& msg)
{
    const Ref<Clip> comment = create("AnimationComment");
    TextField& nameTxt = comment->part<TextField>("nameTxt");
    TextField& msgTxt = comment->part<TextField>("msgTxt");
    fill(nameTxt, name);
    fill(msgTxt, msg);
    msgTxt.setX(nameTxt.x() + nameTxt.width() + gapAfterName);

    const double room = lowestEdge - highestEdge - comment->height();
    comment->setPosition(Config::SCREEN_WIDTH, highestEdge + QRandomGenerator::global()->bounded(room));
    addChild(comment);
    _showedComments.push_back(comment);
}
