#include "classes/movie/view/FieldGround.h"

#include "runtime/FreshImage.h"
#include "runtime/Library.h"
#include "runtime/Runtime.h"
#include "runtime/Shapes.h"

#include <QDeadlineTimer>

static const SymbolClass<FieldGround> symbol("FieldGround");

constexpr double finestResolution = 3.2; // 59 MB; a display of more than 1080 rows enlarges the picture
constexpr auto timePerFrame = 4ms;
constexpr int stripRows = 32;

void FieldGround::init(double scale, Picture* picture)
{
    _scale = scale;
    _picture = picture;
    removeChildren();
    addChild(_picture);
    if (picture->image().isNull())
        begin();
    else
        _resolution = picture->pixelsPerUnit();
    on(Event::Frame, {this, &FieldGround::onEnterFrame});
}

void FieldGround::finish()
{
    while (!_pieces.empty())
        paintNext();
}

void FieldGround::onEnterFrame()
{
    if (_resolution != wantedResolution())
        begin();
    for (const QDeadlineTimer time(timePerFrame, Qt::PreciseTimer); !_pieces.empty() && !time.hasExpired();)
        paintNext();
}

void FieldGround::begin()
{
    _resolution = wantedResolution();
    _unfinished = freshImage((window().size() * _resolution).toSize(), QImage::Format_RGB32);
    _paintedRows = 0;
    _pieces.clear();
    for (const SymbolPart& piece : symbol()->parts)
        _pieces.push_back(piece.symbol->parts.front().art.get());
}

// Paints the next strip of the first piece. The lowest piece covers everything, so the picture need not be cleared.
void FieldGround::paintNext()
{
    if (_paintedRows == 0)
        _outlines = _pieces.front()->shapes().outlines(QTransform::fromScale(_resolution, _resolution));
    QImage strip(_unfinished.scanLine(_paintedRows), _unfinished.width(),
        std::min(stripRows, _unfinished.height() - _paintedRows), _unfinished.bytesPerLine(), _unfinished.format());
    for (const Outline& outline : _outlines)
        outline.paint(strip, {0, _paintedRows});

    _paintedRows += strip.height();
    if (_paintedRows < _unfinished.height())
        return;
    _paintedRows = 0;
    _pieces.pop_front();
    if (_pieces.empty())
        _picture->setImage(std::exchange(_unfinished, {}), _resolution);
}

double FieldGround::wantedResolution() const
{
    return std::min(finestResolution, _scale * Runtime::instance().displayScale);
}
