#include "classes/city/town/CityTownResort.h"

#include "classes/common/library/DataPicture.h"
#include "qn/util/LoadChain.h"
#include "social/SocialInfo.h"

static const SymbolClass<CityTownResort> symbol("CityTownResort");

namespace {

constexpr QSizeF detailPictureSize(250, 300);

} // namespace

void CityTownResort::init(const Value& nid, Handler<> onReady, const Handler<>& onReturn)
{
    _onReady = std::move(onReady);
    setWayBack(onReturn);
    _detail->setVisible(false);
    _detail->on(Event::Tap, {this, [this] { _detail->setVisible(false); }});
    call("readTeamResort", {{"nid", nid}}, {this, &CityTownResort::onSuccessRead});
}

void CityTownResort::onSuccessRead(const Value& reply)
{
    _buildings = reply["list"];
    loadPicture(reply, {this, &CityTownResort::showBuildings});
}

void CityTownResort::showBuildings()
{
    _onReady();
    std::vector<PictureToLoad> pictures;
    for (const Value& building : _buildings) {
        const Ref<LoaderUtil> picture = make<LoaderUtil>();
        picture->setPosition(building["posx"].number(), building["posy"].number());
        picture->on(Event::Tap, {this, [=, this] { showDetail(building); }});
        _box->addChild(picture);
        pictures.push_back({picture, SocialInfo::instance().dataUrl(), building["filename"].text()});
    }
    loadInTurn(this, std::move(pictures));
}

void CityTownResort::showDetail(const Value& building)
{
    _detailTeamTxt->setText(building["team_name"]);
    _detailNameTxt->setText(building["name"]);
    _detailMsgTxt->setText(building["msg"]);
    showDataPicture(_detailBox, building["filename"].text(), detailPictureSize);
    _detail->setVisible(true);
}
