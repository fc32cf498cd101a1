#include "classes/movie/view/Kit.h"

#include "runtime/Library.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

constexpr std::array playerMoves{"cutmiss_l", "dash_l", "defence_l", "divehead_l", "feint_l", "foul_l", "goalpose_back",
    "goalpose_front", "goalrun_2_back", "goalrun_2_front", "goalrun_back", "goalrun_front", "pass_front", "pass_l",
    "run_l", "shoot_l", "stand_l", "tackle_back", "tackle_front", "trap_l", "volley_front", "walk_l", "throwin_back",
    "throwin_front", "keep_back", "keep_front", "goalpose_2_front", "goalpose_2_back", "overhead_l", "stop_r", "stop_l",
    "stop_back", "stop_front"};
constexpr std::array keeperMoves{"gk_catch_l", "gk_dive_oku", "gk_dive_temae", "gk_kick_l", "gk_run_l", "gk_stand_l",
    "gk_step_l", "gk_throw_l", "gk_down_l"};

// Maps the colours of the plain kit, in which the figure is drawn, to those of a kit. The symbol of each kit has a text
// in each colour, under the same names.
Art::Colors colorsOf(const QString& kit)
{
    const Ref<Clip> plain = create("Kit_plain");
    const Ref<Clip> own = create("Kit_" + kit);
    Art::Colors colors;
    for (const SymbolPart& swatch : plain->symbol()->parts) {
        const QColor color = own->part<TextField>(swatch.name).style().color;
        colors.emplace_back(swatch.text->style.color.name().toLatin1(), color.name().toLatin1());
    }
    return colors;
}

// The colours in which a symbol's texts are written.
std::vector<QColor> listedColors(const QString& symbol)
{
    std::vector<QColor> colors;
    for (const SymbolPart& swatch : create(symbol)->symbol()->parts)
        colors.push_back(swatch.text->style.color);
    return colors;
}

double difference(const QColor& a, const QColor& b)
{
    return std::hypot(a.red() - b.red(), a.green() - b.green(), a.blue() - b.blue());
}

// The indexes of the nearest colour, and of those that are farther away by no more than the tolerance.
std::vector<int> nearest(const std::vector<QColor>& choice, const QColor& color, double tolerance)
{
    double least = std::numeric_limits<double>::infinity();
    for (const QColor& one : choice)
        least = std::min(least, difference(one, color));
    std::vector<int> near;
    for (int i = 0; i < int(choice.size()); ++i) {
        if (difference(choice[size_t(i)], color) <= least + tolerance)
            near.push_back(i);
    }
    return near;
}

// Recolours all parts without a name. Only the head has one, and stays as it is.
std::shared_ptr<const Symbol> recolored(const Symbol& plain, const Art::Colors& colors)
{
    const auto symbol = std::make_shared<Symbol>(plain);
    for (SymbolPart& part : symbol->parts) {
        if (part.art)
            part.art = part.art->recolored(colors);
        else if (part.name.isEmpty())
            part.symbol = recolored(*part.symbol, colors);
    }
    return symbol;
}

// Whether a move is an endless loop. Any other move has a beginning.
bool isGait(const QString& figure)
{
    static const QStringList gaits{"run_l", "dash_l", "walk_l", "stand_l", "step_l"};
    return std::ranges::any_of(gaits, [&](const QString& gait) { return figure.endsWith("_" + gait); });
}

} // namespace

FigureLook lookOf(int number, const QColor& hair, const QColor& skin)
{
    constexpr double hardlySeen = 60; // brown is 69 from red
    const std::vector<QColor> hairs = listedColors("FigureHair");
    const QColor wanted = hair.isValid() ? hair : hairs[size_t(number) % hairs.size()];
    const std::vector<int> near = nearest(hairs, wanted, hardlySeen);
    FigureLook look{.hair = near[size_t(number) % near.size()]};
    if (skin.isValid())
        look.skin = nearest(listedColors("FigureSkin"), skin, 0).front();
    return look;
}

Kit::Kit(const QString& name)
    : _names(name.startsWith("gk_") ? std::span<const char* const>(keeperMoves) : playerMoves),
      _colors(colorsOf(name))
{
}

const std::shared_ptr<const Symbol>& Kit::moveOf(GameAnimation animation, int skin)
{
    std::shared_ptr<const Symbol>& move = _moves[{animation, skin}];
    if (!move) {
        const std::vector<QColor> skins = listedColors("FigureSkin");
        Art::Colors colors = _colors;
        colors.emplace_back(skins.front().name().toLatin1(), skins[size_t(skin)].name().toLatin1());
        move = recolored(*create(QString("Figure_") + _names[animation])->symbol(), colors);
    }
    return move;
}

Ref<Clip> Kit::makeClip(GameAnimation animation, int number, const FigureLook& look)
{
    SymbolPart part;
    part.symbol = moveOf(animation, look.skin);
    const Ref<Clip> clip(static_cast<Clip*>(Library::makePart(part).get()));
    clip->part("head").gotoAndStop(1 + look.hair + look.skin * int(listedColors("FigureHair").size()));
    clip->gotoAndStop(isGait(part.symbol->name) ? 1 + number % clip->frameCount() : 1); // or a team would run in step
    return clip;
}
