// Where two drawings differ, as a few rectangles: changes that lie close together are joined, and where most of the
// surface has changed, all of it counts.
#pragma once

#include "runtime/Strokes.h"

std::vector<QRect> changedAreas(const Strokes& before, const Strokes& now, const QRect& surface);
