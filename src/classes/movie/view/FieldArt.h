// What takes long to draw and is the same in both halves: the second half finds it as the first has left it.
#pragma once

#include "classes/movie/view/Kit.h"
#include "runtime/Picture.h"

#include <map>

class FieldArt {
public:
    SharedKit kit(const QString& name);

    const Ref<Picture> ground = make<Picture>(); // empty until FieldGround has painted it

private:
    std::map<QString, SharedKit> _kits;
};
