// Headers that nearly every file includes, compiled once.
#pragma once

#include <QDateTime>
#include <QDir>
#include <QHash>
#include <QImage>
#include <QPainter>
#include <QString>
#include <QTransform>

#include <algorithm>
#include <chrono>
#include <functional>
#include <memory>
#include <optional>
#include <variant>
#include <vector>
