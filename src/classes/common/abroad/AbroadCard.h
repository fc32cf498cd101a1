// Shows a destination of a study abroad: on a card, or in a larger drawing with the same parts.
//
//     const AbroadFields _fields{this};
//     _fields.showWide(goods);
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

#include <array>

// The areas in which a player gains, in the order of the gauge game.
constexpr std::array<const char*, 4> abroadAreas{"basic", "offense", "defense", "mental"};

class AbroadFields {
public:
    explicit AbroadFields(const Clip* drawing) : _drawing(drawing) {}

    void showCard(const Value& goods) const;
    void showWide(const Value& goods) const;

private:
    void show(const Value& goods, const QString& landscape, const QString& unit) const;

    const Clip* const _drawing;
    const Part<> _abox{_drawing, "abox"};
    const Part<> _ebox{_drawing, "ebox"};
    const Part<TextField> _nameTxt{_drawing, "nameTxt"};
    const Part<TextField> _priceTxt{_drawing, "priceTxt"};
    const Part<TextField> _figures[abroadAreas.size()]{
        {_drawing, "basicTxt"}, {_drawing, "offenseTxt"}, {_drawing, "defenseTxt"}, {_drawing, "mentalTxt"}};
};

class AbroadCard : public Clip {
public:
    const AbroadFields fields{this};
};
