#include "classes/city/town/CityTownResort.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/QueuedPicture.h"

static const SymbolClass<CityTownResort> symbol("CityTownResort");

constexpr QSizeF detailPictureSize(250, 300);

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
    for (const Value& building : _buildings)
        pictures.push_back(addHouse(building));
    loadInTurn(this, std::move(pictures));
}

// Adds a building. Its name is placed at the foot of its picture, when the picture's size is known.
PictureToLoad CityTownResort::addHouse(const Value& building)
{
    const Ref<Clip> house = create("CityResortHouse");
    house->setPosition(building["posx"].number(), building["posy"].number());
    house->on(Event::Tap, {this, [=, this] { showDetail(building); }});
    _box->addChild(house);

    Clip* const plate = &house->part("plate");
    plate->part<TextField>("nameTxt").setText(building["name"]);
    plate->setVisible(false);
    const auto showPlate = [plate](LoaderUtil* picture) {
        plate->setPosition(picture->width() / 2, picture->height());
        plate->setVisible(true);
    };
    return queueDataPicture(&house->part("box"), building["filename"].text(), {}, {this, showPlate});
}

void CityTownResort::showDetail(const Value& building)
{
    _detailTeamTxt->setText(building["team_name"]);
    _detailNameTxt->setText(building["name"]);
    _detailMsgTxt->setText(building["msg"]);
    showDataPicture(_detailBox, building["filename"].text(), detailPictureSize);
    _detail->setVisible(true);
}
