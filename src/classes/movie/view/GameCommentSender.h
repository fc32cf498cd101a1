// The button and the panel with which the user writes a comment.
#pragma once

#include "classes/common/match/MatchViewer.h"
#include "social/Screen.h"

class GameCommentSender : public Screen {
public:
    void setInitSettings(const Match& match, const Handler<const QString&>& onSent);
    void setGameFrame(int frame) { _frame = frame; } // for every game frame
    void closePanel();                               // the text stays in its field

    const QString& draft() const { return _commentTxt->text(); }
    void setDraft(const QString& text) { _commentTxt->setText(text); }

private:
    void onTapVisibilityBtn();
    void onTapCommentBtn();
    void onFaultSend(const QString& msg);

    Part<ButtonMotion> _commentVisibilityBtn{this, "commentVisibilityBtn"};
    Part<> _inputPanel{this, "inputPanel"};
    Part<TextField> _commentTxt{this, "inputPanel.commentTxt"};
    Part<ButtonMotion> _commentBtn{this, "inputPanel.commentBtn"};
    Part<ButtonMotion> _closeBtn{this, "inputPanel.closeBtn"};
    Match _match;
    Handler<const QString&> _onSent;
    int _frame = 0;
};
