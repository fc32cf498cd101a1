#include "classes/ground/odds/GroundStamemProbability.h"

#include "chara/AvatarMini.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "classes/ground/card/GroundCharacterDetail.h"
#include "qn/util/TextWidth.h"

static const SymbolClass<GroundStamemProbability> symbol("GroundStamemProbability");

constexpr int firstPosition = 0;
constexpr double rowPitch = 82;
constexpr double bustScale = 0.3;
constexpr int widestComment = 14;

void GroundStamemProbability::init(const QString& emblem, Handler<> onReady, Handler<> onReturn)
{
    _emblem = emblem;
    _onReady = std::move(onReady);
    _secretary->setTouchable(false);
    _returnBtn->onExecute(std::move(onReturn));
    _posTabs->init({this, &GroundStamemProbability::onTapTab}, firstPosition, TabRow::SelectedTab::TellsAgain);
    read(firstPosition, {this, &GroundStamemProbability::onSuccessFirstRead});
}

void GroundStamemProbability::read(int position, Handler<const Value&> onSuccess)
{
    callLoading("readTeamStamemProbability", {{"position_id", position}}, std::move(onSuccess));
}

void GroundStamemProbability::onSuccessFirstRead(const Value& reply)
{
    _formationTxt->setText(reply["formation"]["name"]);
    showPlayers(reply);
    _onReady();
    _secretary->onSpeak("スタメンを勝ち取るには、練習で能力を上げてね！");
}

void GroundStamemProbability::onTapTab(int position)
{
    _box->remove();
    read(position, {this, &GroundStamemProbability::showPlayers});
}

void GroundStamemProbability::showPlayers(const Value& reply)
{
    _players = reply["players"].packed();
    _box->init({.count = _players.size(),
        .symbol = "GroundStamemProbabilityList",
        .pitch = rowPitch,
        .onFill = {this, &GroundStamemProbability::fillRow},
        .onLoad = {this, &GroundStamemProbability::loadBust}});
}

void GroundStamemProbability::fillRow(int i, Clip& row)
{
    const Value& player = _players[i];
    markOwn(row, isOwnMember(player));
    row.part<TextField>("nameTxt").setText(player["name"]);
    row.part<TextField>("probTxt").setText(player["probability"].text() + '%');
    row.part<TextField>("commentTxt").setText(shortenText(player["msg"].text(), widestComment));
    showRank(row.find("rankBox"), player["rank"].integer());
    row.part<ButtonMotion>("detailBtn")
        .onExecute({this, [=, this] { openCard(player["iid"].integer()); }}, _box->tapLimit());
}

void GroundStamemProbability::loadBust(int i, Clip& row, const Handler<>& next)
{
    const Ref<AvatarMini> bust = make<AvatarMini>();
    bust->setScale(bustScale);
    row.part("charaBox").addChild(bust);
    bust->init({this, next}, _players[i]);
}

void GroundStamemProbability::openCard(qint64 iid)
{
    GroundCharacterDetail& card = _card.open<GroundCharacterDetail>({.place = SubScreen::Dialog});
    card.init(iid, _emblem, _card.ready(), _card.back());
}
