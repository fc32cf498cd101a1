// The machine at work: the coin drops, the handle turns, a capsule rolls out and bursts.
#pragma once

#include "classes/city/gacha/GachaKind.h"
#include "runtime/Clip.h"

class GachaMovie : public Clip {
public:
    void start(GachaKind::Look look, Handler<> onFinish);

private:
    Part<> _main{this, "main"};
    Part<> _body{this, "main.body"};
};
