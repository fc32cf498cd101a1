// The names of the formations that match files know by number.
#pragma once

#include <QString>

namespace Formation {

constexpr int FORMATION_NONE = -1;

QString getNameFormId(int formation); // "" for an unknown one

} // namespace Formation
