// The result of a study abroad: the player's four indices before and after the trip.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/abroad/AbroadCard.h"
#include "social/Screen.h"
#include "social/StatusPanel.h"

class AbroadResult : public Screen {
public:
    void init(const Value& goods, const Value& reply, Handler<> onReturn);

private:
    struct Row {
        int StatusSummary::*index;
        Part<TextField> beforeTxt;
        Part<TextField> afterTxt;
        Part<> maxMark;
    };
    const Row _rows[4]{
        {&StatusSummary::literacy, {this, "literacyTxt1"}, {this, "literacyTxt2"}, {this, "literacyMax"}},
        {&StatusSummary::of, {this, "ofTxt1"}, {this, "ofTxt2"}, {this, "ofMax"}},
        {&StatusSummary::df, {this, "dfTxt1"}, {this, "dfTxt2"}, {this, "dfMax"}},
        {&StatusSummary::mental, {this, "mentalTxt1"}, {this, "mentalTxt2"}, {this, "mentalMax"}},
    };
    Part<AbroadCard> _card{this, "box"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
