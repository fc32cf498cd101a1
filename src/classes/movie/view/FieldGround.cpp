#include "classes/movie/view/FieldGround.h"

#include "runtime/Drawing.h"
#include "runtime/Library.h"
#include "runtime/Runtime.h"

#include <QPainter>

static const SymbolClass<FieldGround> symbol("FieldGround");

namespace {

constexpr double finestResolution = 3.2; // 59 MB; a display of more than 1080 rows enlarges the picture
constexpr int rowsPerFrame = 96;

} // namespace

void FieldGround::init(double scale)
{
    _scale = scale;
    removeChildren();
    addChild(_picture);
    begin();
    on(Event::Frame, {this, &FieldGround::onEnterFrame});
}

void FieldGround::finish()
{
    paintRows(_unfinished.height());
}

void FieldGround::onEnterFrame()
{
    if (_resolution != wantedResolution())
        begin();
    else
        paintRows(rowsPerFrame);
}

void FieldGround::begin()
{
    _resolution = wantedResolution();
    _unfinished = QImage((window().size() * _resolution).toSize(), QImage::Format_RGB32);
    _paintedRows = 0;
}

void FieldGround::paintRows(int count)
{
    if (_unfinished.isNull())
        return;
    const QRect strip = QRect(0, _paintedRows, _unfinished.width(), count) & _unfinished.rect();
    QPainter painter(&_unfinished);
    painter.setClipRect(strip);
    painter.fillRect(strip, Qt::black);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(_resolution, _resolution);
    symbol()->parts.front().art->paint(painter);
    painter.end();
    _paintedRows += strip.height();
    if (_paintedRows == _unfinished.height())
        _picture->setImage(std::exchange(_unfinished, {}), _resolution);
}

double FieldGround::wantedResolution() const
{
    return std::min(finestResolution, _scale * Runtime::instance().displayScale);
}
