// A board of posts in speech bubbles, newest first, with a field for a new post. It is drawn around (0, 0) and takes
// nearly the whole stage. The field is in the upper half, clear of a phone's keyboard.
//
//     _dialog.open<CommentBoard>({.place = SubScreen::Dialog})
//         .init(groundTeamBoard(), _dialog.ready(), _dialog.back());
//
// After a post or a deletion the board reloads its posts; if that fails, the old ones stay. A text that may not have
// arrived stays in its field, while the posts are reloaded in the background.
#pragma once

#include "chara/AvatarMini.h"
#include "qn/ui/RowList.h"
#include "social/Screen.h"

#include <map>

struct BoardMode {
    QString title;
    QString backing; // the symbol behind the posts, 820 x 410
    QString readCommand;
    Value readArgs = {}; // besides `session_id`
    QString writeCommand;
    Value writeArgs = {};              // besides `session_id` and the text
    QString deleteCommand = {};        // if set, every post can be deleted
    bool visitsClubs = true;           // every post has a button that leads to the poster's club
    Handler<const Value&> onRead = {}; // takes the posts after each read
};

class CommentBoard : public Screen {
public:
    void init(const BoardMode& mode, Handler<> onReady, Handler<> onReturn);

private:
    void read();
    void readPosts();
    void onSuccessRead(const Value& reply);

    void fillRow(int index, Clip& row);
    void armBubble(Clip& bubble, const Value& post);
    void loadAvatar(int index, Clip& row, const Handler<>& next);
    void onCompleteLoadAvatar(int index, const Handler<>& next);
    void showAvatar(int index);

    void onTapLatestBtn();
    void onTapCommentBtn();
    void writeComment(const QString& text);
    void onTapDeleteBtn(const Value& nid);
    void deleteComment(const Value& nid);

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<TextField> _msgTxt{this, "field.msgTxt"};
    Part<TextField> _hintTxt{this, "hintTxt"};
    Part<> _backingBox{this, "backingBox"};
    Part<RowList> _box{this, "box"};
    Part<ButtonMotion> _commentBtn{this, "commentBtn"};
    Part<ButtonMotion> _updateBtn{this, "updateBtn"};
    Part<ButtonMotion> _latestBtn{this, "latestBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    BoardMode _mode;
    Handler<> _onReady; // until the first reply
    Value _posts;
    std::vector<Ref<Clip>> _bubbles;            // one for each row made so far
    std::map<qint64, Ref<AvatarMini>> _avatars; // one for each poster
};
