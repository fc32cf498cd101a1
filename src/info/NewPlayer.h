// A player who is being created: what the user has entered in the avatar maker and the position picker.
//
//     callOnce("writeCreateSubPlayer", _player.createArgs(), {this, _onCreate}, _onFail);
#pragma once

#include "base/Value.h"

struct NewPlayer {
    enum Gender { Woman, Man };

    QString uname;
    int gender = Man;
    Value avatar; // the catalogue's id of each chosen part: `hair`, `skin`, `face`, `shirt`, `pants`, `socks`, `spike`
    Value look;   // the same parts as an Avatar draws them
    int position = 0;

    // The arguments of every command that creates a player.
    Value createArgs() const
    {
        Value args = avatar;
        args.set("name", uname);
        args.set("position", position);
        args.set("is_man", gender);
        return args;
    }
};
