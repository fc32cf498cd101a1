// Finds where two drawings differ, as a few rectangles. Changes close together are joined. If most of the surface has
// changed, the result is the whole surface.
#pragma once

#include "runtime/Strokes.h"

std::vector<QRect> changedAreas(const Strokes& before, const Strokes& now, const QRect& surface);
