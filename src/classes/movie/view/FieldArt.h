// What takes long to draw and is the same in both halves: the second half finds it as the first has left it.
#pragma once

#include "classes/movie/view/Kit.h"
#include "runtime/Picture.h"

#include <map>

class FieldArt {
public:
    SharedKit playersKit(const QString& color);
    SharedKit keeperKit(const QString& color);

    const Ref<Picture> ground = make<Picture>(); // empty until FieldGround has painted it

private:
    std::map<QString, SharedKit> _playersKits, _keeperKits;
};
