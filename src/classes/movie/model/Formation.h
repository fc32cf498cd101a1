// The names of the formations, which match files give as numbers.
#pragma once

#include <QString>

namespace Formation {

constexpr int FORMATION_NONE = -1;

QString getNameFormId(int formation); // "" for an unknown one

} // namespace Formation
