#include "classes/movie/view/GameCommentSender.h"

#include "runtime/EnterKey.h"
#include "runtime/Runtime.h"

static const SymbolClass<GameCommentSender> symbol("CommentMC");

void GameCommentSender::setInitSettings(const Match& match, const Handler<const QString&>& onSent)
{
    _match = match;
    _onSent = onSent;
    _commentVisibilityBtn->onExecute({this, &GameCommentSender::onTapVisibilityBtn});
    _commentBtn->onExecute({this, &GameCommentSender::onTapCommentBtn});
    onEnter(_commentTxt, {this, &GameCommentSender::onTapCommentBtn});
    _closeBtn->onExecute({this, &GameCommentSender::closePanel});
    closePanel();
}

void GameCommentSender::onTapVisibilityBtn()
{
    if (_inputPanel->visible())
        return closePanel();
    _inputPanel->setVisible(true);
    _commentTxt->openKeyboard();
}

void GameCommentSender::onTapCommentBtn()
{
    const QString msg = _commentTxt->text();
    if (msg.trimmed().isEmpty())
        return;
    call("writeMovieComment",
        {{"mid", _match.mid}, {"type", _match.movieType}, {"rays_type", _match.raysType}, {"frame", _frame},
            {"msg", msg}},
        {this, [=, this](const Value&) { _onSent(msg); }}, {this, [=, this] { onFaultSend(msg); }});
    _commentTxt->setText({});
    closePanel();
}

// Puts the comment back into its field, unless the user has begun another.
void GameCommentSender::onFaultSend(const QString& msg)
{
    if (draft().isEmpty())
        setDraft(msg);
}

void GameCommentSender::closePanel()
{
    _inputPanel->setVisible(false);
    Runtime::instance().closeKeyboard(_commentTxt);
}
