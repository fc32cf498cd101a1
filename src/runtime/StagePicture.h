// The picture of the stage, kept from frame to frame. Only what has changed is painted again.
//
//     for (const QRect& area : _picture.update(runtime, pixels, scale))
//         show(_picture.image(), area);
#pragma once

#include "runtime/Strokes.h"

class Runtime;

// All that the stage and its overlay show now, `scale` pixels to a unit. Counts as a drawing: `needsDrawing` is reset.
Strokes stageStrokes(Runtime& runtime, QSize pixels, double scale);

class StagePicture {
public:
    std::vector<QRect> update(Runtime& runtime, QSize pixels, double scale); // returns the areas that were painted
    const QImage& image() const { return _image; }

private:
    QImage _image;
    Strokes _strokes; // the strokes that the image shows
};
