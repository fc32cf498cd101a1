#include "classes/ground/secretary/GroundClubHouseSecretaryChangeStadium.h"

#include "classes/common/library/DataPicture.h"
#include "info/GroundInformation.h"

static const SymbolClass<GroundClubHouseSecretaryChangeStadium> symbol("GroundClubHouseSecretaryChangeStadium");

namespace {

using Page = GroundClubHouseSecretaryChangeStadium;

constexpr QSizeF pictureSize(280, 180);

} // namespace

void Page::build()
{
    const Value& captain = reply()["captain"];
    _zenyTxt->setText(reply()["stadium_zeny"]);
    _nameTxt->setText(captain["uid"].integer() == 0 ? "キャプテン不在" : "キャプテン:" + captain["name"].text());
    showStadium(*_home, reply()["stadium"]);
    _stadiumListBtn->onExecute({this, &Page::openList});
    _buyBtn->onExecute({this, &Page::onTapBuyBtn});
    showTop();
}

void Page::showTop()
{
    showLevel(Top, "スタジアムゼニーが一定量あるので、私が変更できるスタジアムをリストアップしたわ。確認してね。");
}

void Page::openList()
{
    showGoods(reply()["goods"], "GroundClubHouseChangeStadiumListBox");
    showLevel(List,
        "ランクの高いスタジアムにすると、練習での獲得QN$のアップ、"
        "試合にくるサポーター数に応じて、ホームゲームでのチーム総合力がアップするわ。",
        {this, &Page::showTop});
}

void Page::fillEntry(Clip& entry, const Value& stadium)
{
    entry.part<TextField>("nameTxt").setText(stadium["name"]);
    entry.part<TextField>("costTxt").setText(stadium["price"]);
    entry.part<TextField>("qnTxt").setText(stadium["earnings"]);
    entry.part<TextField>("supporterTxt").setText(stadium["max_supporter"]);
}

void Page::loadEntry(Clip& entry, const Value& stadium, const Handler<>& next)
{
    showDataPicture(&entry.part("box"), stadium["filename"].text(), pictureSize, next);
}

void Page::showStadium(Clip& card, const Value& stadium)
{
    fillEntry(card, stadium);
    loadEntry(card, stadium, {});
}

void Page::openDetail()
{
    showStadium(*_stadiumCurrent, reply()["stadium"]);
    showStadium(*_stadiumSelected, chosen());
    showLevel(Detail, "こちらのスタジアムに変更してもよろしいでしょうか？", {this, &Page::onReturnFromDetail});
}

void Page::onReturnFromDetail()
{
    showLevel(List, "良いスタジアムを本拠地にすると、練習での獲得QN$が多くなるわ。", {this, &Page::showTop});
}

void Page::onTapBuyBtn()
{
    change(
        "writeChangeTeamStadium", {{"gid", chosen()["gid"]}}, "スタジアムを購入しました。", {this, &Page::onChanged});
}

// Reads the members again too: only the server knows how many supporters come to the new stadium.
void Page::onChanged()
{
    GroundInformation& ground = GroundInformation::instance();
    ground.changeStadium(chosen());
    ground.changeMembers();
}
