// The missions: the highest values that the user's players can reach, and the groups of quests that raise them.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/ReadingPage.h"
#include "classes/common/host/SubScreen.h"
#include "qn/ui/ScrollBox.h"

class TrainingMission : public ReadingPage {
public:
    TrainingMission();

private:
    void build(const Value& reply) override;
    void showMaxima(const Value& maxStatus);
    void showGroup(ButtonMotion& button, const QString& name, const Value& quests);
    void showSpecialGroup(const Value& quests);
    void openGroup(const QString& name, const Value& quests);
    void onTapConditionsBtn();
    void onTapInitBtn();

    Part<> _maxima{this, "maxima"};
    Part<ScrollBox> _maximaBox{this, "maxima.box"};
    Part<> _maximaList{this, "maxima.box.list"};
    Part<> _top{this, "top"};
    Part<ChatterCharacter> _secretary{this, "top.secretary"};
    Part<ButtonMotion> _spBtn{this, "top.spBtn"};
    Part<TextField> _spTxt{this, "top.spBtn.spTxt"};
    Part<> _spClosed{this, "top.spClosed"};
    Part<ButtonMotion> _conditionsBtn{this, "top.conditionsBtn"};
    Part<ButtonMotion> _initBtn{this, "top.initBtn"};
    SubScreen _page{this};
};
