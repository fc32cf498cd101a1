#include "classes/ground/card/GroundFriendList.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/LibraryPicture.h"
#include "social/AlertBox.h"
#include "social/Points.h"

#include <algorithm>

static const SymbolClass<GroundFriendList> symbol("GroundFriendList");

constexpr int mostMarks = 3;
constexpr double rowPitch = 72;
constexpr double tapLimit = 30;

void GroundFriendList::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(std::move(onReturn));
    _decideBtn->onExecute({this, &GroundFriendList::onTapDecideBtn});
    read();
}

void GroundFriendList::read()
{
    callLoading("readFriendsWithHighStatus", {}, {this, &GroundFriendList::onSuccessRead});
}

void GroundFriendList::onSuccessRead(const Value& reply)
{
    _friends.clear();
    for (const Value& record : reply["friends"])
        _friends.push_back({record, record["is_priority"].integer() == 1});
    std::stable_partition(_friends.begin(), _friends.end(), std::mem_fn(&Friend::marked));
    _countTxt->setText(reply["priority_count"]);
    _perTxt2->setText(reply["selected_count_rate"]);
    _perTxt3->setText(reply["practice_count_rate"]);
    showFriends();
    std::exchange(_onReady, {})();
}

void GroundFriendList::showFriends()
{
    const int count = int(_friends.size());
    _numTxt->setText(count);
    _perTxt->setText(convertFriendPoint(count));
    _headings->setVisible(count > 0);
    showDecision();
    _box->init({.count = count,
        .symbol = "GroundFriendListList",
        .pitch = rowPitch,
        .onFill = {this, &GroundFriendList::fillRow},
        .tapLimit = tapLimit});
}

void GroundFriendList::fillRow(int index, Clip& row)
{
    const Value& record = _friends[size_t(index)].record;
    const Value player = record["player"];
    row.part<TextField>("nameTxt").setText(player["name"]);
    row.part<TextField>("teamTxt").setText(record["team_name"]);
    row.part<TextField>("countTxt").setText(record["practice_count"]);
    showPosition(row.find("pbox"), player["position"].integer());
    const Parts<> statusBoxes(&row, "sbox");
    int box = 0;
    for (const Value& kind : record["high_statuses"]) {
        if (box < statusBoxes.size())
            showLibraryPicture(statusBoxes[box++], "stat_" + kind.text());
    }
    showMark(index, row);

    const TapLimit limit = _box->tapLimit();
    row.part<ButtonMotion>("checkBtn").onExecute({this, [=, this] { onTapCheckBtn(index); }}, limit);
    row.part<ButtonMotion>("teamBtn").onExecute({this, [=, this] { onTapTeamBtn(player); }}, limit);
    row.part<ButtonMotion>("deleteBtn").onExecute({this, [=, this] { onTapDeleteBtn(player); }}, limit);
}

void GroundFriendList::showMark(int index, const Clip& row) const
{
    row.part("checkBtn").gotoAndStop(_friends[size_t(index)].marked ? 2 : 1);
}

void GroundFriendList::onTapCheckBtn(int index)
{
    bool& marked = _friends[size_t(index)].marked;
    marked = !marked && std::ranges::count_if(_friends, &Friend::marked) < mostMarks;
    showMark(index, *_box->row(index));
    showDecision();
}

void GroundFriendList::showDecision()
{
    showEnabled(*_decideBtn, std::ranges::any_of(_friends, &Friend::marked));
}

void GroundFriendList::onTapDecideBtn()
{
    Value uids = Value::list();
    for (const Friend& one : _friends) {
        if (one.marked)
            uids.append(one.record["player"]["uid"]);
    }
    if (uids.size() == 0)
        return;
    callLoading("writeUserPriorityFriends", {{"friends", uids}}, {this, &GroundFriendList::read});
}

void GroundFriendList::onTapDeleteBtn(const Value& player)
{
    askForGood(player["name"].text() + "さんをフレンドから削除しますか？", {this, [=, this] { deleteFriend(player); }});
}

void GroundFriendList::deleteFriend(const Value& player)
{
    callLoading("writeFriendCancel", {{"iid", player["iid"]}}, {this, [=, this] { onSuccessDelete(player); }});
}

// Removes the friend from the list at once: the list is correct even if it cannot be read again.
void GroundFriendList::onSuccessDelete(const Value& player)
{
    std::erase_if(_friends, [&](const Friend& one) { return one.record["player"] == player; });
    showFriends();
    tell(player["name"].text() + "さんをフレンドから削除しました。", {this, &GroundFriendList::read});
}

void GroundFriendList::onTapTeamBtn(const Value& player)
{
    ask(player["name"].text() + "さんのクラブハウスに行きますか？",
        {this, [=] { visitClub(player["tid"].integer()); }});
}
