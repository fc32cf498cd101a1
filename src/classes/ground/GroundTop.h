// The home page: the user's player and club at a glance, the pitch, and the buttons around it.
#pragma once

#include "classes/ground/pitch/GroundPitch.h"
#include "social/StatusPanel.h"

class GroundTop : public Screen {
public:
    void init(const Value& reply);
    void showStatus(const Value& player) { _status->show(getPlayerStatus(player)); }

    // Both show what GroundInformation holds now.
    void showNews();
    void showShare();

    Part<GroundPitch> pitch{this, "pitch"};
    Part<ButtonMotion> clubHouseBtn{this, "clubHouseBtn"};
    Part<ButtonMotion> infoBtn{this, "infoBtn"}; // frame 2: there are unread notices
    Part<ButtonMotion> stamemBtn{this, "stamemBtn"};
    Part<ButtonMotion> stamemDecisionBtn{this, "stamemDecisionBtn"};
    Part<ButtonMotion> stamemDecisionCCBtn{this, "stamemDecisionCCBtn"};
    Part<ButtonMotion> shareBtn{this, "share.btn"};
    Part<> backBox{this, "backBox"}; // for the banner

private:
    void showPlayer(const Value& player);
    void showClub(const Value& reply);
    void showMatchButtons(const Value& reply);
    void onTapSunfishBtn();

    Part<TextField> _userNameTxt{this, "userNameTxt"};
    Part<TextField> _teamNameTxt{this, "teamNameTxt"};
    Part<> _posBox{this, "posBox"};
    Part<> _embBox{this, "embBox"};
    Part<StatusPanel> _status{this, "status"};
    Part<TextField> _perTxt{this, "stamemBtn.main.perTxt"};
    Part<TextField> _rankTxt{this, "stamemBtn.main.rankTxt"};
    Part<TextField> _shareTxt{this, "share.btn.txt"};
    Part<> _newMc{this, "clubHouseBtn.mc.newMc"};
    Part<ButtonMotion> _autoBtn{this, "autoBtn"};
    Part<ButtonMotion> _sunfishBtn{this, "sunfishBtn"};

    SubScreen _rankingResult{this};
    QString _presentName;
};
