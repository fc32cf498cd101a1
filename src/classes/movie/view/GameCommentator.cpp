#include "classes/movie/view/GameCommentator.h"

#include "classes/movie/model/Commentary.h"
#include "runtime/Runtime.h"

#include <QRandomGenerator>

static const SymbolClass<GameCommentator> symbol("GameCommentator");

constexpr auto pauseBetweenLines = 3000ms;
constexpr QColor nameColor(0xff, 0, 0);

GameCommentator::GameCommentator()
{
    setTouchable(false);
    show(Silence, {});
}

void GameCommentator::playCommentator(Pose pose, const QString& line)
{
    _commentTime = Runtime::instance().clock.now();
    show(pose, line);
}

void GameCommentator::setCommentatorComment(const CommentatorInfo& comment)
{
    if (comment.kind == "general" && !comment.text.isEmpty())
        return playCommentator(Away, comment.text);

    const std::optional<Remark> remark = remarkOn(comment, *QRandomGenerator::global());
    if (!remark || (!remark->isForced && hasJustSpoken()))
        return;
    const QStringList pieces = remark->sentence.split("%1");
    playCommentator(remark->isShouted ? Shout : Speak, pieces.join(comment.text));
    colorName(pieces, comment.text);
}

void GameCommentator::show(Pose pose, const QString& line)
{
    for (int index = 0; Clip* const figure : _poses) {
        const bool isShown = index++ == pose;
        figure->setVisible(isShown);
        isShown ? figure->play() : figure->stop();
    }
    _bubble->setVisible(!line.isEmpty());
    _commentTxt->setText(line);
}

bool GameCommentator::hasJustSpoken() const
{
    return _commentTime && Runtime::instance().clock.now() - *_commentTime <= pauseBetweenLines;
}

// Colours each occurrence of the name. There is one after every piece of the line but the last.
void GameCommentator::colorName(const QStringList& pieces, const QString& name)
{
    int end = 0;
    for (const QString& piece : pieces.first(pieces.size() - 1)) {
        const int start = end + int(piece.size());
        end = start + int(name.size());
        _commentTxt->setColor(nameColor, start, end);
    }
}
