// The head of a player's card: name, position, club and emblem. The symbol "GroundCardFrame" holds it as `ob`, beside
// the card's background, `charaBox`, `statusMc`, `clock` and `closeBtn`.
//
//     _ob->show(reply["player"], reply["team"]["name"].text(), reply["emblem"]["filename"].text());
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

class PlayerOverview : public Clip {
public:
    void show(const Value& player, const QString& teamName, const QString& emblem); // "": no emblem

private:
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _teamTxt{this, "teamTxt"};
    Part<> _embBox{this, "embBox"};
    Part<> _posBox{this, "posBox"};
    Part<> _noEmblemMc{this, "noEmblemMc"};
};
