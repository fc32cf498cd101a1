// Shows the place in a ranking's row: as a badge in `rankBox`, or as a number in `rankTxt` if the place has no badge.
//
//     showPlace(row, record["rank"]);
#pragma once

#include "base/Value.h"
#include "classes/common/library/LibraryPicture.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

inline void showPlace(Clip& row, const Value& rank)
{
    Clip& rankBox = row.part("rankBox");
    showRank(&rankBox, rank.integer());
    TextField& rankTxt = row.part<TextField>("rankTxt");
    rankTxt.setText(rank);
    rankTxt.setVisible(rankBox.childCount() == 0);
}
