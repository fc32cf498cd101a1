// Moves a display object's properties to new values over time.
//
//     tween(page, 0.5s, {.x = -1200}, {this, &SwipePager::onCompleteChangePage});
//     tween(panel, 0.3s, {.scale = 1, .ease = Ease::BackOut, .delay = 0.1s});
//
// The start values are read when the delay is over; the end values are exact. A new tween takes its properties away
// from older ones that would still run then. A tween that is stopped, or has lost all its properties, never calls back.
// A tween keeps its object alive.
#pragma once

#include "runtime/Clock.h"

#include <QPointF>

#include <array>
#include <optional>

class DisplayObject;

enum class Ease { Linear, ExpoOut, ElasticOut, BackOut, BounceOut, SineIn, SineOut };

double eased(Ease ease, double progress); // progress from 0 to 1; some curves pass beyond 1 on the way

struct TweenTo {
    std::optional<double> x, y, width, height, scale, scaleX, scaleY, rotation, opacity;
    Ease ease = Ease::ExpoOut;
    Seconds delay{0};
    std::vector<QPointF> through = {}; // bends the way to x and y: control points of one Bézier curve
};

void tween(DisplayObject* object, Seconds duration, const TweenTo& to, Handler<> done = {});
void stopTweens(const DisplayObject* object);

class Tweens {
public:
    Tweens();
    ~Tweens();

    void add(DisplayObject* object, Seconds duration, const TweenTo& to, Handler<> done);
    void stop(const DisplayObject* object);
    void stopAll();
    void runFrame(std::chrono::nanoseconds now);

private:
    class Running;

    std::vector<Ref<Running>> _running;
};
