// Allocates pictures that are painted on and then kept for a while.
//
// The first touch of fresh memory can cost more than all painting, and pictures that come and go among small objects
// fragment the heap. So the pictures share a memory pool of their own.
#pragma once

#include <QImage>

// At least one pixel large, with four bytes a pixel. Null if there is not enough memory.
QImage freshImage(QSize size, QImage::Format format = QImage::Format_ARGB32_Premultiplied); // not initialised
QImage clearImage(QSize size);

// Returns unused large pages of the pool to the system: small ones would take longer to touch again. Called when the
// scene has changed.
void releaseIdlePictures();

// Returns all unused memory of the program. The next drawing takes longer. Called when the app is left.
void releaseIdleMemory();
