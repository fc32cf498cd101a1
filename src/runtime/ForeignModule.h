// Builds a scene module from one SVG file that comes from outside the program and is not trusted.
//
//     const Ref<Clip> scenery = buildForeignModule(bytes); // its symbol "Main"
//
// The file may hold shapes, gradients and timelines. It can name no class and refer to no other file or module. Its
// size, its nesting and the work of painting it are limited. Its symbols are not added to the library: they are freed
// with the clip.
#pragma once

#include "runtime/Clip.h"

Ref<Clip> buildForeignModule(const QByteArray& svg); // throws ModuleError
