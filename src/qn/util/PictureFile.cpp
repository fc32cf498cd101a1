#include "qn/util/PictureFile.h"

#include "runtime/Runtime.h"

#include <QBuffer>
#include <QImageReader>

QImage readPicture(const QByteArray& file, const char* format)
{
    constexpr qint64 mostPixels = 16 * stageWidth * stageHeight; // as many as the finest picture of all of it
    QBuffer bytes;
    bytes.setData(file);
    QImageReader reader(&bytes, format);
    const QSize size = reader.size();
    return qint64(size.width()) * size.height() <= mostPixels ? reader.read() : QImage();
}
