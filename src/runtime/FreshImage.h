// A picture that is to be painted on and then kept for a while.
//
// The first touch of fresh memory can cost more than all painting, and pictures that come and go among small objects
// leave the heap full of holes. So they share a store of their own, whose memory is used again and again.
#pragma once

#include <QImage>

// Of one pixel at least, four bytes each; none when the memory does not suffice.
QImage freshImage(QSize size, QImage::Format format = QImage::Format_ARGB32_Premultiplied); // holds anything
QImage clearImage(QSize size);

// Gives the system what the store keeps for the next pictures, as far as it is quickly touched again: at a change of
// the scene.
void releaseIdlePictures();

// And all that the program holds without need. What is drawn next takes longer: when the app is left.
void releaseIdleMemory();
