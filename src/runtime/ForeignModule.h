// A scene module of one SVG file that comes from outside the program, and is trusted with nothing.
//
//     const Ref<Clip> scenery = buildForeignModule(bytes); // its symbol "Main"
//
// It holds shapes, gradients and timelines. It names no class, reaches no file and no other module, and is limited in
// its size, its nesting and the work of painting it. The library never learns its symbols: they go with the clip.
#pragma once

#include "runtime/Clip.h"

Ref<Clip> buildForeignModule(const QByteArray& svg); // throws ModuleError
