#include "runtime/Tween.h"

#include "runtime/DisplayObject.h"
#include "runtime/Runtime.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

struct Property {
    std::optional<double> TweenTo::*target;
    double (DisplayObject::*get)() const;
    void (DisplayObject::*set)(double);
};

constexpr std::array properties{
    Property{&TweenTo::x, &DisplayObject::x, &DisplayObject::setX},
    Property{&TweenTo::y, &DisplayObject::y, &DisplayObject::setY},
    Property{&TweenTo::width, &DisplayObject::width, &DisplayObject::setWidth},
    Property{&TweenTo::height, &DisplayObject::height, &DisplayObject::setHeight},
    Property{&TweenTo::scaleX, &DisplayObject::scaleX, &DisplayObject::setScaleX},
    Property{&TweenTo::scaleY, &DisplayObject::scaleY, &DisplayObject::setScaleY},
    Property{&TweenTo::rotation, &DisplayObject::rotation, &DisplayObject::setRotation},
    Property{&TweenTo::opacity, &DisplayObject::opacity, &DisplayObject::setOpacity},
};
constexpr size_t propertyX = 0;
constexpr size_t propertyY = 1;

double bounceOut(double t)
{
    constexpr double steepness = 7.5625;
    constexpr double part = 2.75; // the fall takes 1 part, the bounces 1, 0.5 and 0.25
    if (t < 1 / part)
        return steepness * t * t;
    if (t < 2 / part)
        return steepness * std::pow(t - 1.5 / part, 2) + 0.75;
    if (t < 2.5 / part)
        return steepness * std::pow(t - 2.25 / part, 2) + 0.9375;
    return steepness * std::pow(t - 2.625 / part, 2) + 0.984375;
}

// The point of the Bézier curve with these control points, by De Casteljau's algorithm.
QPointF pointOnCurve(std::vector<QPointF> points, double progress)
{
    for (size_t left = points.size() - 1; left > 0; --left) {
        for (size_t i = 0; i < left; ++i)
            points[i] += (points[i + 1] - points[i]) * progress;
    }
    return points.front();
}

} // namespace

double eased(Ease ease, double t)
{
    if (t <= 0)
        return 0;
    if (t >= 1)
        return 1;
    switch (ease) {
    case Ease::Linear: return t;
    case Ease::ExpoOut: return 1 - std::pow(2, -10 * t);
    case Ease::ElasticOut: return 1 + std::pow(2, -10 * t) * std::sin((t - 0.075) * 2 * std::numbers::pi / 0.3);
    case Ease::BackOut: {
        constexpr double overshoot = 1.70158; // a tenth beyond the end
        return 1 + (t - 1) * (t - 1) * ((overshoot + 1) * (t - 1) + overshoot);
    }
    case Ease::BounceOut: return bounceOut(t);
    case Ease::SineIn: return 1 - std::cos(t * std::numbers::pi / 2);
    case Ease::SineOut: return std::sin(t * std::numbers::pi / 2);
    }
    return t;
}

class Tweens::Running : public Object {
public:
    Running(DisplayObject* object, std::chrono::nanoseconds now, Seconds duration, const TweenTo& to, Handler<> done)
        : object(object),
          start(now + std::chrono::round<std::chrono::nanoseconds>(to.delay)),
          end(start + std::chrono::round<std::chrono::nanoseconds>(duration)),
          _ease(to.ease),
          _through(to.through),
          _done(std::move(done))
    {
        TweenTo each = to;
        if (to.scale) {
            each.scaleX = to.scale;
            each.scaleY = to.scale;
        }
        for (size_t i = 0; i < properties.size(); ++i)
            _to[i] = each.*properties[i].target;
        _timerOnly = !holdsProperties();
    }

    // Gives up the properties that the newer tween takes over, unless one of the two has ended by the time the other
    // starts.
    void yieldTo(const Running& newer)
    {
        const bool goesBefore = newer.start < start && newer.end <= start;
        if (newer.object != object || newer.start >= end || goesBefore)
            return;
        for (size_t i = 0; i < properties.size(); ++i) {
            if (newer._to[i])
                _to[i].reset();
        }
    }

    void stop() { _stopped = true; }
    bool over() const { return _stopped || (!_timerOnly && !holdsProperties()); }

    void run(std::chrono::nanoseconds now)
    {
        if (over() || now < start)
            return;
        if (!_started)
            readStart();
        const double progress = now >= end ? 1 : double((now - start).count()) / double((end - start).count());
        move(eased(_ease, progress), progress >= 1);
        if (progress < 1)
            return;
        _stopped = true;
        _done();
    }

    const Ref<DisplayObject> object;
    const std::chrono::nanoseconds start;
    const std::chrono::nanoseconds end;

private:
    bool holdsProperties() const
    {
        return std::any_of(_to.begin(), _to.end(), [](const auto& value) { return value.has_value(); });
    }

    void readStart()
    {
        _started = true;
        for (size_t i = 0; i < properties.size(); ++i)
            _from[i] = (object->*properties[i].get)();
    }

    void move(double progress, bool atEnd)
    {
        for (size_t i = 0; i < properties.size(); ++i) {
            if (_to[i])
                (object->*properties[i].set)(atEnd ? *_to[i] : _from[i] + (*_to[i] - _from[i]) * progress);
        }
        if (_through.empty() || atEnd)
            return;
        std::vector<QPointF> points = _through;
        points.insert(points.begin(), QPointF(_from[propertyX], _from[propertyY]));
        points.push_back(QPointF(_to[propertyX].value_or(object->x()), _to[propertyY].value_or(object->y())));
        const QPointF point = pointOnCurve(std::move(points), progress);
        if (_to[propertyX])
            object->setX(point.x());
        if (_to[propertyY])
            object->setY(point.y());
    }

    std::array<std::optional<double>, properties.size()> _to;
    std::array<double, properties.size()> _from{};
    Ease _ease;
    std::vector<QPointF> _through;
    Handler<> _done;
    bool _timerOnly = false;
    bool _started = false;
    bool _stopped = false;
};

Tweens::Tweens() = default;
Tweens::~Tweens() = default;

void Tweens::add(DisplayObject* object, Seconds duration, const TweenTo& to, Handler<> done)
{
    const Ref<Running> added = make<Running>(object, Runtime::instance().clock.now(), duration, to, std::move(done));
    for (const Ref<Running>& older : _running)
        older->yieldTo(*added);
    _running.push_back(added);
}

void Tweens::stop(const DisplayObject* object)
{
    for (const Ref<Running>& running : _running) {
        if (running->object == object)
            running->stop();
    }
}

void Tweens::runFrame(std::chrono::nanoseconds now)
{
    // A callback may start new tweens; those wait for the next frame.
    for (size_t i = 0, count = _running.size(); i < count; ++i)
        Ref<Running>(_running[i])->run(now);
    const std::vector<Ref<Running>> held = _running; // freeing a tween may start or stop others
    std::erase_if(_running, [](const Ref<Running>& running) { return running->over(); });
}

void Tweens::stopAll()
{
    const std::vector<Ref<Running>> held = std::exchange(_running, {});
}

void tween(DisplayObject* object, Seconds duration, const TweenTo& to, Handler<> done)
{
    Runtime::instance().tweens.add(object, duration, to, std::move(done));
}

void stopTweens(const DisplayObject* object)
{
    Runtime::instance().tweens.stop(object);
}
