#include "runtime/KeptPicture.h"

#include "runtime/Runtime.h"

namespace {

constexpr double hardlyLarger = 1.25; // a pressed button swells this much

} // namespace

double KeptPicture::scaleFor(double scale)
{
    const double display = Runtime::instance().displayScale;
    return scale > display * hardlyLarger ? 2 * display : display;
}

void KeptPicture::keep(DrawnPicture picture)
{
    if (picture.pixels.isNull())
        return; // too large for the memory there is
    _picture = std::move(picture);
    _bytes += _picture.pixels.sizeInBytes();
    link();
    while (_bytes > budget && _drawing - _oldest->_lastUse > 1)
        _oldest->drop();
}

void KeptPicture::drop()
{
    if (_picture.pixels.isNull())
        return;
    _bytes -= _picture.pixels.sizeInBytes();
    _picture = {};
    unlink();
}

void KeptPicture::markUsed()
{
    if (_lastUse == _drawing)
        return;
    unlink();
    link();
}

void KeptPicture::link()
{
    _lastUse = _drawing;
    _older = _newest;
    (_older ? _older->_newer : _oldest) = this;
    _newest = this;
}

void KeptPicture::unlink()
{
    (_newer ? _newer->_older : _newest) = _older;
    (_older ? _older->_newer : _oldest) = _newer;
    _newer = _older = nullptr;
}
