// The best players on the pitch of `LeagueRecordBest11`, whose first place is the keeper's, and the best of them all.
//
//     showBestEleven(*panel, players, reply["mom"].text());
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

#include <algorithm>

// From the goalkeeper forward, without gaps; players without a position in their order.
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
