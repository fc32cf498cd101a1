// What nearly every file reads anyway: compiled once.
#pragma once

#include <QtCore>
#include <QtGui>

#include <functional>
#include <memory>
#include <variant>
#include <vector>
