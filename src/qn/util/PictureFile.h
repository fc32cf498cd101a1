// Reads a picture of the server's.
#pragma once

#include <QImage>

// None when the file is damaged, or much larger than the stage: that would hold up the game and fill the device.
QImage readPicture(const QByteArray& file, const char* format);
