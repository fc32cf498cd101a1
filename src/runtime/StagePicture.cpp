#include "runtime/StagePicture.h"

#include "runtime/Canvas.h"
#include "runtime/ChangedAreas.h"
#include "runtime/KeptPicture.h"
#include "runtime/Runtime.h"

// Art and texts grow with the display, and so does their cache: it has room for this many pictures of the display's
// size.
constexpr qint64 displaysKept = 5;
constexpr qint64 leastBudget = 32 * 1024 * 1024;

Strokes stageStrokes(Runtime& runtime, QSize pixels, double scale)
{
    if (std::exchange(runtime.displayScale, scale) != scale)
        KeptPicture::budget
            = std::max(leastBudget, displaysKept * pixels.width() * pixels.height() * qint64(sizeof(QRgb)));
    KeptPicture::beginDrawing();
    Strokes strokes;
    const Canvas canvas(strokes, pixels, QTransform::fromScale(scale, scale));
    runtime.overlay->draw(canvas);
    runtime.stage->draw(canvas);
    runtime.needsDrawing = false;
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
