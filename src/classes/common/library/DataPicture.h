// Shows pictures from the server's data folder. A picture replaces everything in its holder.
//
//     showDataPicture(_embBox, reply["emblem"]["filename"].text(), {83, 70});
//     showStretchedPicture(_fbox, formation["filename"].text(), {370, 257});
//
// If a picture is replaced or its holder is dropped before it has loaded, `onComplete` is never called.
#pragma once

#include "base/Handler.h"

#include <QSizeF>
#include <QString>

class Container;

// Centres the picture on the holder's origin and reduces it to the box. Without a box it keeps its size, with the upper
// left corner on the origin.
void showDataPicture(Container* holder, const QString& path, QSizeF box = {}, const Handler<>& onComplete = {});

// Stretches the picture to exactly this size, with the upper left corner on the holder's origin.
void showStretchedPicture(Container* holder, const QString& path, QSizeF size);
