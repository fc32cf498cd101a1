// The change of the club's stadium: its zeny, the stadiums on offer, and the purchase of one beside the current one.
#pragma once

#include "classes/ground/secretary/SecretaryCatalogue.h"

class GroundClubHouseSecretaryChangeStadium : public SecretaryCatalogue {
public:
    GroundClubHouseSecretaryChangeStadium() : SecretaryCatalogue("readStadiumList") {}

private:
    void build() override;
    void showTop();
    void openList();
    void fillEntry(Clip& entry, const Value& stadium) override;
    void loadEntry(Clip& entry, const Value& stadium, const Handler<>& next) override;
    void showStadium(Clip& card, const Value& stadium);
    void openDetail() override;
    void onReturnFromDetail();
    void onTapBuyBtn();
    void onChanged();

    Part<TextField> _zenyTxt{this, "zenyTxt"};
    Part<TextField> _nameTxt{this, "top.nameTxt"};
    Part<> _home{this, "top.stadium"};
    Part<ButtonMotion> _stadiumListBtn{this, "top.stadiumListBtn"};
    Part<> _stadiumCurrent{this, "detail.stadiumCurrent"};
    Part<> _stadiumSelected{this, "detail.stadiumSelected"};
    Part<ButtonMotion> _buyBtn{this, "detail.buyBtn"};
};
