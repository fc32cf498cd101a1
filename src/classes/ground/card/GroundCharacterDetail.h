// The card of one player: the user's own, another user's, or a default player of a club. The name, the four indices and
// the figure stay in place while the pages beside them change.
//
//     _card.open<GroundCharacterDetail>({.place = SubScreen::Dialog})
//         .init(member["iid"].integer(), emblem["filename"].text(), _card.ready(), _card.back());
#pragma once

#include "chara/Avatar.h"
#include "classes/common/host/SubScreen.h"
#include "classes/ground/card/GroundCharacterDetailTop.h"
#include "classes/ground/card/PlayerOverview.h"
#include "social/StatusPanel.h"

struct Parting; // dismisses or resets the player, after which the card is out of date

class GroundCharacterDetail : public Screen {
public:
    void init(qint64 iid, const QString& emblem, Handler<> onReady, Handler<> onClose); // "": no emblem

private:
    void fillSlots();
    void onSuccessRead(const Value& reply);
    void armTop();
    void changeOwnAvatar(const Value& player);
    void changeStatus(const Value& change);

    bool isOwn() const { return _playerData["my_iid"].integer() == _iid; }
    template <class Page>
    Page& showPage();
    template <class Page>
    void openPage();
    void onTapStatusBtn();
    void onTapFriendBtn();
    void onTapSkillBtn();
    void onTapSelectedPlayerBtn();
    void onReturnFromSelected();
    void onTapDrinkBtn();
    void onTapGiveDrinkBtn();
    void onTapResetBtn();
    void onTapTrophyBtn();
    void onTapUserBoardBtn();

    void askToPart(const Parting& parting);
    void writeParting(const Parting& parting);
    void onSuccessParting(const Parting& parting);

    Part<PlayerOverview> _ob{this, "ob"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Part<> _charaBox{this, "charaBox"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    Part<GroundCharacterDetailTop> _top{this, "top"};
    const Ref<Avatar> _avatar = make<Avatar>();

    SubScreen _page{this}; // in the main page's place, or over the card
    SubScreen _handOver{this};

    qint64 _iid = 0;
    QString _emblem;
    Value _playerData;
    Handler<> _onReady;
};
