// Shows the progress of a long preparation: a line that grows across the display, and the percentage.
#pragma once

#include "runtime/Clip.h"
#include "runtime/Picture.h"
#include "runtime/TextField.h"

class AvatarLoading : public Clip {
public:
    AvatarLoading();

    void show(double percent);
    void finish(Handler<> onGone); // fades away and leaves the display

private:
    void leave(const Handler<>& onGone);

    Part<> _main{this, "main"};
    Part<TextField> _txt{this, "txt"};
    Ref<Picture> _line;
};
