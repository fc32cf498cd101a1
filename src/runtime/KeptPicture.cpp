#include "runtime/KeptPicture.h"

void KeptPicture::keep(DrawnPicture picture)
{
    if (picture.pixels.isNull())
        return; // there was not enough memory for it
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
