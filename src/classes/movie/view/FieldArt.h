// Pictures that take long to draw and are the same in both halves: the second half reuses those of the first.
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
