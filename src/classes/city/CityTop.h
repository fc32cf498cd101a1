// The town's hub: every facility is a building on it, and the secretary reports the news.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/city/ReviewReward.h"
#include "classes/common/host/SubScreen.h"

class CityTop : public Screen {
public:
    void init(Handler<> onReady, Handler<> onFault);

private:
    void onSuccessRead(const Value& reply);
    void wireButtons();
    void welcome();
    template <class Facility>
    void enter(); // shows the facility in place of the menu bar and the secretary, who speaks again afterwards
    template <class Page>
    void openPage();
    void onTapCommunityParkBtn();
    void onTapAdminBoardBtn();

    Part<ButtonMotion> _shopBtn{this, "shopBtn"};
    Part<ButtonMotion> _gachaBtn{this, "gachaBtn"};
    Part<ButtonMotion> _exchangeBtn{this, "exchangeBtn"};
    Part<ButtonMotion> _factoryBtn{this, "factoryBtn"};
    Part<ButtonMotion> _townBtn{this, "townBtn"};
    Part<ButtonMotion> _rankingBtn{this, "rankingBtn"};
    Part<ButtonMotion> _communityParkBtn{this, "communityParkBtn"};
    Part<ButtonMotion> _helpCenterBtn{this, "helpCenterBtn"};
    Part<ButtonMotion> _adminBoardBtn{this, "adminBoardBtn"};
    Part<ButtonMotion> _reviewBtn{this, "reviewBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<> _newBtn{this, "newBtn"};

    SubScreen _facility{this};
    const Ref<ReviewReward> _review = make<ReviewReward>(this, _reviewBtn);
    Handler<> _onReady;
    QString _msg;
};
