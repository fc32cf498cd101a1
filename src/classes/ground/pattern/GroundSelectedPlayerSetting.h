// The card of the selected character, the user's player in the battle patterns: the equipment, the tactic, and a button
// to choose another player. Drawn around (0, 0).
//
// It overwrites GroundInformation's `changeStatus` and `isSelected`, which the host has to restore. A failed read
// closes the card.
#pragma once

#include "chara/Avatar.h"
#include "classes/common/host/SubScreen.h"
#include "classes/ground/card/PlayerOverview.h"
#include "social/StatusPanel.h"

class GroundSelectedPlayerSetting : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void read();
    void onSuccessRead(const Value& reply);
    void showCharacter(const Value& reply);
    void showNames(const Value& reply);
    void changeStatus(const Value& change);
    void changeStrategy(const QString& strategyName) { _strategyTxt->setText(strategyName); }

    bool requireCharacter() const;
    void onTapChangeCharacterBtn();
    void selectCharacter(const Value& player);
    void onTapEquipBtn();
    void onTapStrategyBtn();

    Part<PlayerOverview> _ob{this, "ob"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Part<> _charaBox{this, "charaBox"};
    Part<> _nobody{this, "nobody"};
    Part<> _clock{this, "clock"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    Part<> _top{this, "top"};
    Part<TextField> _strategyTxt{this, "top.strategyTxt"};
    Part<ButtonMotion> _changeCharacterBtn{this, "top.changeCharacterBtn"};
    Part<ButtonMotion> _equipBtn{this, "top.equipBtn"};
    Part<ButtonMotion> _strategyBtn{this, "top.strategyBtn"};
    const Ref<Avatar> _avatar = make<Avatar>();
    SubScreen _page{this};

    Handler<> _onReady;
    Handler<> _onReturn;
    qint64 _iid = 0; // 0: none is selected
    Value _player;
};
