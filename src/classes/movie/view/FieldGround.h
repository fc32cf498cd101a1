// The ground under the players. Its picture is many times the stage's size and moves in every frame, so it is painted
// once, opaque and with exactly the pixels that are shown; a little in each frame, so that no frame waits for it.
#pragma once

#include "runtime/Clip.h"
#include "runtime/Drawing.h"
#include "runtime/Outline.h"
#include "runtime/Picture.h"

#include <deque>

class FieldGround : public Clip {
public:
    // Starts to paint the picture, unless it is painted already. `scale` is the size of one of its units on the stage.
    void init(double scale, Picture* picture);
    void finish(); // paints what is left

private:
    void onEnterFrame();
    void begin();
    void paintNext();
    double wantedResolution() const;

    Ref<Picture> _picture;
    double _scale = 1;
    double _resolution = 0; // pixels to a unit
    QImage _unfinished;
    std::deque<const Art*> _pieces; // still to be painted, the lowest first
    std::vector<Outline> _outlines; // of the first piece
    int _paintedRows = 0;           // of its picture
};
