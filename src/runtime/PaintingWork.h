// Measures how much there is to paint in a drawing, without painting it: a short file can ask for minutes of work.
//
//     if (paintingWorkOf(art).length > longest) …
#pragma once

class Art;

struct PaintingWork {
    double area = 0;   // of the rectangles around all shapes, however they overlap
    double length = 0; // of all their edges
};

PaintingWork paintingWorkOf(const Art& art);
