// The club house's main view, in two looks: the lounge, where the secretary introduces the club, and the locker room
// with the members. Other screens update its texts, pictures and values through the callbacks in GroundInformation.
#pragma once

#include "classes/ground/clubHouse/GroundCharaList.h"
#include "classes/ground/clubHouse/GroundClubOffers.h"
#include "classes/ground/clubHouse/GroundIntroduction.h"
#include "social/StatusPanel.h"

class GroundClubHouseMember : public Screen {
public:
    // `onReady` puts the view on the display, and then has to choose a look with visibleTop() or visibleMember().
    void init(Handler<> onReady, Handler<> onFail);

    qint64 tid() const { return _club["team"]["tid"].integer(); }

    void visibleTop();
    void visibleMember();

    // While something covers the view, the secretary is silent and no figure of a member is loaded.
    void pause();
    void resume();

    Part<ButtonMotion> memberBtn{this, "tabs.memberBtn"};
    Part<ButtonMotion> teamInfoBtn{this, "tabs.teamInfoBtn"};
    Part<ButtonMotion> teamRecordBtn{this, "tabs.teamRecordBtn"};
    Part<ButtonMotion> secretaryBtn{this, "tabs.secretaryBtn"};

private:
    void read(Handler<const Value&> onSuccess, Handler<> onFail = {});
    void onSuccessRead(const Value& reply);
    void takeMembers(const Value& reply);
    void keepForScreens();
    void showClub();
    void showStadium();
    void showTopic(const Value& post);
    void showSummary();
    void showLook(bool isTop);

    void openCard(qint64 iid);
    void onTapTopicBtn();
    void onShowBoard();

    void changeTeamStatus(const Value& player);
    void changeMembers(const Value& reply);
    void changeEmblem(const QString& path);
    void changeStadium(const Value& stadium);

    Part<> _backGroundBox{this, "backGroundBox"};
    Part<> _embBox{this, "embBox"};
    Part<TextField> _teamNameTxt{this, "teamNameTxt"};
    Part<TextField> _leagueTxt{this, "leagueTxt"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Part<> _satelightMark{this, "satelightMark"};
    Part<> _stadium{this, "stadium"};
    Part<> _tabs{this, "tabs"};

    Part<> _front{this, "front"};
    Part<GroundIntroduction> _introduction{this, "front.introduction"};
    Part<ButtonMotion> _topicBtn{this, "front.topicBtn"};

    Part<> _members{this, "members"};
    Part<GroundCharaList> _list{this, "members.list"};
    Part<GroundClubOffers> _offers{this, "members.offers"};

    SubScreen _dialog{this};
    Handler<> _onReady;
    Value _club;
    std::vector<Value> _stamem;
    bool _isOwn = false;
};
