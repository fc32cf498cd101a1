// Pictures of the server's data folder, in place of all that was in their holder.
//
//     showDataPicture(_embBox, reply["emblem"]["filename"].text(), {83, 70});
//     showStretchedPicture(_fbox, formation["filename"].text(), {370, 257});
//
// A picture that is replaced, or whose holder is dropped, before it has come never reports.
#pragma once

#include "base/Handler.h"

#include <QSizeF>
#include <QString>

class Container;

// Centred on the holder's origin and reduced to the box; without a box as it is, its upper left corner on the origin.
void showDataPicture(Container* holder, const QString& path, QSizeF box = {}, const Handler<>& onComplete = {});

// At exactly this size, its upper left corner on the origin.
void showStretchedPicture(Container* holder, const QString& path, QSizeF size);
