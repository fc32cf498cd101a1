#include "classes/ground/clubHouse/GroundClubHouseMember.h"

#include "base/Trace.h"
#include "classes/common/library/DataPicture.h"
#include "classes/ground/GroundBoards.h"
#include "classes/ground/card/GroundCharacterDetail.h"
#include "info/GroundInformation.h"
#include "qn/util/DateUtil.h"
#include "qn/util/TextWidth.h"
#include "social/LeagueName.h"
#include "social/SocialInfo.h"
#include "social/TeamStatus.h"

static const SymbolClass<GroundClubHouseMember> symbol("GroundClubHouseMember");

namespace {

constexpr QSizeF emblemSize(92, 92);
constexpr QSizeF stadiumSize(112, 72);
constexpr double halfTab = 82; // centres the tabs when there are only three
constexpr int widestTopic = 20;
constexpr int shortenedTopic = 10;

enum SatelightMark { HasSatellite = 1, IsSatellite = 2 };

QString topicLine(const Value& post)
{
    const QString message = post["msg"].text();
    if (message.isEmpty())
        return "コメントがありません。";
    const QString topic = getStringNumber(message) > widestTopic ? shortenText(message, shortenedTopic) : message;
    const QString date = DateUtil::getMDHM(post["date"].text());
    return topic.simplified() + (date.isEmpty() ? date : "（" + date + "）");
}

} // namespace

void GroundClubHouseMember::init(Handler<> onReady, Handler<> onFail)
{
    _onReady = std::move(onReady);
    read({this, &GroundClubHouseMember::onSuccessRead}, std::move(onFail));
}

void GroundClubHouseMember::read(Handler<const Value&> onSuccess, Handler<> onFail)
{
    Value args = Value::record();
    if (const qint64 visited = SocialInfo::instance().ctid())
        args.set("tid", visited);
    const auto onEnd = [=] {
        trace("クラブハウス情報取得失敗");
        onFail();
    };
    call("readClubHouseInfo", args, std::move(onSuccess), {this, onEnd});
}

void GroundClubHouseMember::onSuccessRead(const Value& reply)
{
    _club = reply;
    _isOwn = reply["my_tid"].integer() == tid();
    takeMembers(reply);
    keepForScreens();
    showClub();
    showStadium();
    showTopic(reply["board"]);
    _topicBtn->setVisible(_isOwn);
    _topicBtn->part("newMc").setVisible(reply["board_news_count"].integer() > 0);
    _topicBtn->onExecute({this, &GroundClubHouseMember::onTapTopicBtn});
    secretaryBtn->setVisible(_isOwn);
    _offers->init(reply, _isOwn);

    _onReady();
    _introduction->init(reply["team"]["intro_msg"].text(), _isOwn);
}

void GroundClubHouseMember::takeMembers(const Value& reply)
{
    _stamem.clear();
    for (const Value& member : reply["players"]) {
        if (member["is_stamem"].integer() == 1)
            _stamem.push_back(member);
    }
    _list->init(reply, {this, &GroundClubHouseMember::openCard});
    showSummary();
}

void GroundClubHouseMember::keepForScreens()
{
    GroundInformation& ground = GroundInformation::instance();
    ground.myteam = _isOwn;
    ground.is_fix = _club["team"]["is_fix"].integer() == 1;
    ground.resetCount = _club["default_ticket_count"].integer();
    ground.changeAvatarClubhouse = {&*_list, &GroundCharaList::changeAvatar};
    ground.changeTeamStatus = {this, &GroundClubHouseMember::changeTeamStatus};
    ground.changeTeamName = {this, [this](const QString& name) { _teamNameTxt->setText(name); }};
    ground.changeEmblem = {this, &GroundClubHouseMember::changeEmblem};
    ground.changeStadium = {this, &GroundClubHouseMember::changeStadium};
    ground.changeMembers = {this, [this] { read({this, &GroundClubHouseMember::changeMembers}); }};
}

void GroundClubHouseMember::showClub()
{
    const Value& team = _club["team"];
    changeEmblem(_club["emblem"]["filename"].text());
    _teamNameTxt->setText(team["name"]);
    _leagueTxt->setText(
        QString("%1（%2位）").arg(onConvertLeagueName(team["galaxy_id"].integer()), team["galaxy_rank"].text()));
    _front->part<TextField>("aWinCount.txt").setText(_club["a_victory"]);
    _members->part<TextField>("memberCountTxt").setText(team["mem_count"]);
    for (const Clip* const look : {&*_front, &*_members}) {
        look->part("ranking").setVisible(team["rank"].integer() != 0);
        look->part<TextField>("ranking.txt").setText(team["rank"]);
    }

    const bool hasSatellite = _club["satellite_team"]["tid"].integer() > 0;
    _satelightMark->setVisible(hasSatellite || _club["top_team"]["tid"].integer() > 0);
    _satelightMark->gotoAndStop(hasSatellite ? HasSatellite : IsSatellite);
}

void GroundClubHouseMember::showStadium()
{
    changeStadium(_club["stadium"]);
    _stadium->part<TextField>("countTxt").setText(_club["team"]["supporter"].integer());
    _stadium->part<TextField>("statusTxt").setText(QString("+%1").arg(_club["team"]["home_power"].integer()));
}

void GroundClubHouseMember::showTopic(const Value& post)
{
    _topicBtn->part<TextField>("commentTxt").setText(topicLine(post));
}

void GroundClubHouseMember::showSummary()
{
    _statusMc->show(getTotalTeamStatus(Value::list(_stamem), _club["head"], _club["team"]["default_positions"]));
}

void GroundClubHouseMember::visibleTop()
{
    showLook(true);
    _list->unloadPreImage();
}

void GroundClubHouseMember::visibleMember()
{
    showLook(false);
    _introduction->showWhole();
    _list->loadCurrentImage();
}

void GroundClubHouseMember::showLook(bool isTop)
{
    const QString room = isTop ? "GroundClubHouseLounge" : "GroundClubHouseLockers";
    _backGroundBox->removeChildren();
    _backGroundBox->addChild(create(_isOwn ? room : room + "Other"));
    _front->setVisible(isTop);
    _members->setVisible(!isTop);
    memberBtn->setVisible(isTop);
    _tabs->setX(isTop && !_isOwn ? halfTab : 0);
}

void GroundClubHouseMember::pause()
{
    _introduction->showWhole();
    _list->unloadPreImage();
}

void GroundClubHouseMember::resume()
{
    if (_members->visible())
        _list->loadCurrentImage();
}

void GroundClubHouseMember::openCard(qint64 iid)
{
    _dialog
        .open<GroundCharacterDetail>({.place = SubScreen::Dialog,
            .onShow = {this, &GroundClubHouseMember::pause},
            .onBack = {this, &GroundClubHouseMember::resume}})
        .init(iid, GroundInformation::instance().emblemUrl, _dialog.ready(), _dialog.back());
}

void GroundClubHouseMember::onTapTopicBtn()
{
    BoardMode board = groundTeamBoard();
    board.onRead = {this, [this](const Value& posts) { showTopic(posts[0]); }};
    _dialog.open<CommentBoard>({.place = SubScreen::Dialog, .onShow = {this, &GroundClubHouseMember::onShowBoard}})
        .init(board, _dialog.ready(), _dialog.back());
}

void GroundClubHouseMember::onShowBoard()
{
    pause();
    _topicBtn->part("newMc").setVisible(false);
}

void GroundClubHouseMember::changeTeamStatus(const Value& player)
{
    for (Value& member : _stamem) {
        if (member["iid"].integer() != player["status"]["iid"].integer())
            continue;
        for (const QString equipment : {"drinks", "skills", "abilities"}) {
            if (player.contains(equipment))
                member.set(equipment, player[equipment]);
        }
    }
    showSummary();
}

void GroundClubHouseMember::changeMembers(const Value& reply)
{
    _club = reply;
    _list->unloadPreImage();
    takeMembers(reply);
    showStadium();
    if (visible())
        resume();
}

void GroundClubHouseMember::changeEmblem(const QString& path)
{
    GroundInformation::instance().emblemUrl = path;
    showDataPicture(_embBox, path, emblemSize);
}

void GroundClubHouseMember::changeStadium(const Value& stadium)
{
    showDataPicture(&_stadium->part("sbox"), stadium["filename"].text(), stadiumSize);
    _stadium->part<TextField>("nameTxt").setText(stadium["name"]);
}
