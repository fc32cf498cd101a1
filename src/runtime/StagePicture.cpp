#include "runtime/StagePicture.h"

#include "runtime/Canvas.h"
#include "runtime/ChangedAreas.h"
#include "runtime/KeptPicture.h"
#include "runtime/Runtime.h"

Strokes stageStrokes(Runtime& runtime, QSize pixels, double scale)
{
    runtime.displayScale = scale;
    KeptPicture::beginDrawing();
    Strokes strokes;
    const Canvas canvas(strokes, pixels, QTransform::fromScale(scale, scale));
    runtime.stage->draw(canvas);
    runtime.overlay->draw(canvas);
    runtime.needsDrawing = false;
    strokes.erase(strokes.begin(), lowestSeen(strokes, QRect({}, pixels))); // what is covered may move as it likes
    return strokes;
}

std::vector<QRect> StagePicture::update(Runtime& runtime, QSize pixels, double scale)
{
    const Strokes before = std::exchange(_strokes, stageStrokes(runtime, pixels, scale));
    const bool isNew = _image.size() != pixels;
    if (isNew)
        _image = QImage(pixels, QImage::Format_RGB32);
    const std::vector<QRect> areas = isNew ? std::vector{_image.rect()} : changedAreas(before, _strokes, _image.rect());
    paintStrokesAnew(_image, _strokes, areas);
    return areas;
}
