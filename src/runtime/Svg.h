// Pieces of SVG: numbers, transforms, elements as text.
#pragma once

#include "runtime/DisplayObject.h"

#include <QByteArray>

#include <pugixml.hpp>

#include <vector>

QString textOf(const pugi::xml_attribute& attribute);
std::vector<double> numbersIn(const char* text);
double numberOr(const std::vector<double>& numbers, size_t index, double otherwise);

QTransform transformOf(const pugi::xml_node& element);
Placement placementOf(const QTransform& matrix, double opacity);

QByteArray written(const pugi::xml_node& node);
