// Plays a clip once on top of a parent: at its last frame it stops and is removed, and then `onEnd` runs.
//
//     playOnce(create("text_corner"), _fieldBase);
#pragma once

#include "runtime/Clip.h"

void playOnce(Clip* clip, Container* parent, const Handler<>& onEnd = {});
