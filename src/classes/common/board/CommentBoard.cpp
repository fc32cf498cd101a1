#include "classes/common/board/CommentBoard.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "qn/util/DateUtil.h"
#include "qn/util/TextWidth.h"
#include "runtime/Tween.h"
#include "social/AlertBox.h"

#include <cmath>

static const SymbolClass<CommentBoard> symbol("CommentBoard");

namespace {

constexpr int longestComment = 1024; // in half-width letters
constexpr double bubbleGap = 6;
constexpr double avatarScale = 0.55;
constexpr Seconds avatarPause = 0.05s;
constexpr double speedToLatest = 3000; // units a second

enum BubbleFrame { Other = 1, Own };

// A bubble is drawn for the shortest text; a longer one pushes its lower edge down.
void showMessage(Clip& bubble, const QString& message)
{
    TextField& msgTxt = bubble.part<TextField>("msgTxt");
    const double shortest = msgTxt.height();
    msgTxt.setGrowing(true);
    msgTxt.setText(message);
    const double more = std::ceil(msgTxt.height() - shortest);
    if (more <= 0)
        return;
    Clip& center = bubble.part<>("center");
    Clip& bottom = bubble.part<>("bottom");
    center.setHeight(center.height() + more);
    bottom.setY(bottom.y() + more);
}

} // namespace

void CommentBoard::init(const BoardMode& mode, Handler<> onReady, Handler<> onReturn)
{
    _mode = mode;
    _onReady = std::move(onReady);
    _titleTxt->setText(mode.title);
    _backingBox->addChild(create(mode.backing));
    _hintTxt->setTouchable(false);
    _msgTxt->on(Event::TextChanged, {this, [this] { _hintTxt->setVisible(_msgTxt->text().isEmpty()); }});
    _commentBtn->onExecute({this, &CommentBoard::onTapCommentBtn});
    _updateBtn->onExecute({this, &CommentBoard::read});
    _latestBtn->onExecute({this, &CommentBoard::onTapLatestBtn});
    _closeBtn->onExecute(std::move(onReturn));
    read();
}

void CommentBoard::read()
{
    _msgTxt->setText({});
    _hintTxt->setVisible(true);
    readPosts();
}

void CommentBoard::readPosts()
{
    callLoading(_mode.readCommand, _mode.readArgs, {this, &CommentBoard::onSuccessRead});
}

void CommentBoard::onSuccessRead(const Value& reply)
{
    std::exchange(_onReady, {})();
    _avatars.clear();
    _bubbles.clear();
    _posts = reply.packed();
    _mode.onRead(_posts);
    _box->init({.count = _posts.size(),
        .gap = bubbleGap,
        .onFill = {this, &CommentBoard::fillRow},
        .onLoad = {this, &CommentBoard::loadAvatar}});
}

void CommentBoard::fillRow(int index, Clip& row)
{
    const Value& post = _posts[index];
    const Ref<Clip> bubble = create(index % 2 == 0 ? "BoardFukidashiLeft" : "BoardFukidashiRight");
    showMessage(*bubble, post["msg"].text());
    for (const char* const piece : {"top", "center", "bottom"})
        bubble->part(piece).gotoAndStop(isOwnMember(post) ? Own : Other);
    bubble->part<TextField>("dateTxt").setText(DateUtil::getMDHM(post["date"].text()));
    bubble->part<TextField>("nameTxt").setText(post["name"]);
    showPosition(bubble->find("posBox"), post["position"].integer());
    armBubble(*bubble, post);
    row.addChild(bubble);
    _bubbles.push_back(bubble);
}

void CommentBoard::armBubble(Clip& bubble, const Value& post)
{
    ButtonMotion& team = bubble.part<ButtonMotion>("team");
    team.setVisible(_mode.visitsClubs && post["tid"].integer() > 0);
    team.onExecute({this, [=] { visitClub(post["tid"].integer()); }}, _box->tapLimit());

    ButtonMotion& deleteBtn = bubble.part<ButtonMotion>("deleteBtn");
    deleteBtn.setVisible(!_mode.deleteCommand.isEmpty());
    deleteBtn.onExecute({this, [=, this] { onTapDeleteBtn(post["nid"]); }}, _box->tapLimit());
}

void CommentBoard::loadAvatar(int index, Clip&, const Handler<>& next)
{
    const Value& post = _posts[index];
    Ref<AvatarMini>& avatar = _avatars[post["iid"].integer()];
    if (avatar) {
        showAvatar(index);
        return next();
    }
    avatar = make<AvatarMini>();
    avatar->init({this, [=, this] { onCompleteLoadAvatar(index, next); }}, post);
}

void CommentBoard::onCompleteLoadAvatar(int index, const Handler<>& next)
{
    showAvatar(index);
    after(avatarPause, next);
}

void CommentBoard::showAvatar(int index)
{
    const AvatarMini& avatar = *_avatars.at(_posts[index]["iid"].integer());
    _bubbles[size_t(index)]->part<>("charaBox").addChild(avatar.getBitmap(avatarScale));
}

void CommentBoard::onTapLatestBtn()
{
    tween(_box->content, Seconds(std::abs(_box->content->y()) / speedToLatest), {.y = 0, .ease = Ease::Linear});
}

void CommentBoard::onTapCommentBtn()
{
    const QString text = _msgTxt->text();
    const int width = getStringNumber(text);
    if (text.isEmpty())
        return tell("コメントを入力してください。");
    if (width > longestComment)
        return tell(QString("コメントは半角1024文字以内で入力してください。\n(%1/1024)").arg(width));
    ask("ヘルプセンターコミュニティ規約を承諾の上、記載をお願い致します。", {this, [=, this] { writeComment(text); }});
}

void CommentBoard::writeComment(const QString& text)
{
    Value args = _mode.writeArgs;
    args.set("msg", text);
    callKeeping(_mode.writeCommand, args, {this, &CommentBoard::read}, {this, &CommentBoard::readPosts});
}

void CommentBoard::onTapDeleteBtn(const Value& nid)
{
    askForGood("このコメントを削除しますか？", {this, [=, this] { deleteComment(nid); }});
}

void CommentBoard::deleteComment(const Value& nid)
{
    callKeeping(_mode.deleteCommand, {{"nid", nid}}, {this, &CommentBoard::read}, {this, &CommentBoard::readPosts});
}
