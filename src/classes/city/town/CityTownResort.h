// A resort with the buildings that clubs own there. A tap on one shows its owner.
#pragma once

#include "classes/city/town/CityTownView.h"
#include "qn/util/LoadChain.h"

class CityTownResort : public CityTownView {
public:
    void init(const Value& nid, Handler<> onReady, const Handler<>& onReturn);

private:
    void onSuccessRead(const Value& reply);
    void showBuildings();
    PictureToLoad addHouse(const Value& building);
    void showDetail(const Value& building);

    Part<> _detail{this, "detail"};
    Part<> _detailBox{this, "detail.box"};
    Part<TextField> _detailTeamTxt{this, "detail.teamTxt"};
    Part<TextField> _detailNameTxt{this, "detail.nameTxt"};
    Part<TextField> _detailMsgTxt{this, "detail.msgTxt"};

    Handler<> _onReady;
    Value _buildings;
};
