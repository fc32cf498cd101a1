// The four indices of a player or a team, each with the letter of its tier.
//
//     Part<StatusPanel> statusMc{this, "statusMc"};
//     statusMc->show(getPlayerStatus(player));
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"
#include "social/PlayerStatus.h"

class StatusPanel : public Clip {
public:
    void show(const StatusSummary& summary);
    void showNumbers(const StatusSummary& summary); // always as digits

private:
    struct Row {
        int StatusSummary::*index;
        Part<TextField> valueTxt;
        Part<TextField> rankTxt;
    };
    const Row _rows[4]{
        {&StatusSummary::literacy, {this, "literacyTxt"}, {this, "rank1Txt"}},
        {&StatusSummary::of, {this, "ofTxt"}, {this, "rank2Txt"}},
        {&StatusSummary::df, {this, "dfTxt"}, {this, "rank3Txt"}},
        {&StatusSummary::mental, {this, "mentalTxt"}, {this, "rank4Txt"}},
    };
};
