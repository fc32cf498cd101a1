// Shows the best eleven on the pitch of `LeagueRecordBest11`, whose first slot is the keeper's, and the best of them.
//
//     showBestEleven(*panel, players, reply["mom"].text());
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

#include <algorithm>

// Fills the slots from the goalkeeper forward, without gaps. Players without a position keep their order.
inline void showBestEleven(const Clip& panel, const Value& eleven, const QString& mom)
{
    std::vector<Value> players(eleven.begin(), eleven.end());
    std::ranges::stable_sort(players, std::greater(), [](const Value& player) { return player["position"].integer(); });
    size_t next = 0;
    for (const Ref<Clip>& slot : Parts<>(&panel, "plist")) {
        slot->setVisible(next < players.size());
        if (slot->visible())
            slot->part<TextField>("nameTxt").setText(players[next++]["name"]);
    }
    panel.part("emptyMark").setVisible(players.empty());
    panel.part<TextField>("momTxt").setText(mom.isEmpty() ? "-" : mom);
}
