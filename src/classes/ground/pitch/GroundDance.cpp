#include "classes/ground/pitch/GroundDance.h"

#include "classes/ground/pitch/DepthOrder.h"

#include <cmath>
#include <numbers>

static const SymbolClass<GroundDance> symbol("GroundDance");

constexpr int dancerCount = 20;
constexpr int costumes = 4;
constexpr int framesPerStep = 25;
constexpr double stepAngle = std::numbers::pi / 50;
constexpr QSizeF radius(200, 100);

void GroundDance::init()
{
    for (int i = 0; i < dancerCount; ++i)
        addChildAt(_dancers.emplace_back(create(QString("Dancer%1").arg(i % costumes + 1))), 0);
    onFrame(); // otherwise the first frame shows all dancers in one place
    on(Event::Frame, {this, &GroundDance::onFrame});
}

void GroundDance::onFrame()
{
    if (++_count % framesPerStep == 1)
        step();
}

void GroundDance::step()
{
    _t += stepAngle;
    for (int i = 0; const Ref<Clip>& dancer : _dancers) {
        const double angle = _t + 2 * std::numbers::pi * i++ / dancerCount;
        dancer->setPosition(radius.width() * std::sin(angle), radius.height() * std::cos(angle));
        dancer->setScaleX(dancer->y() > 0 ? 1 : -1);
    }
    std::vector<Ref<Clip>> figures = _dancers;
    figures.emplace_back(&*main);
    orderByDepth(*this, std::move(figures), [](const Ref<Clip>& figure) { return figure->y(); });
}
