#include "runtime/Svg.h"

#include <QRegularExpression>

#include <charconv>
#include <cmath>
#include <cstring>

QString textOf(const pugi::xml_attribute& attribute)
{
    return QString::fromUtf8(attribute.value());
}

std::vector<double> numbersIn(const char* text)
{
    std::vector<double> numbers;
    const char* const end = text + std::strlen(text);
    for (const char* at = text; at != end;) {
        double number = 0;
        const char* const next = std::from_chars(at, end, number).ptr; // strtod reads 0.5 as 0 where people write 0,5
        if (next == at) {
            ++at; // a blank or a comma
            continue;
        }
        numbers.push_back(number);
        at = next;
    }
    return numbers;
}

double numberOr(const std::vector<double>& numbers, size_t index, double otherwise)
{
    return index < numbers.size() ? numbers[index] : otherwise;
}

QTransform transformOf(const pugi::xml_node& element)
{
    const pugi::xml_attribute attribute = element.attribute("transform");
    if (!attribute)
        return {};
    static const QRegularExpression step("(\\w+)\\s*\\(([^)]*)\\)");
    QTransform all;
    const QString text = textOf(attribute);
    for (const QRegularExpressionMatch& match : step.globalMatch(text)) {
        const std::vector<double> n = numbersIn(match.captured(2).toUtf8());
        const QString kind = match.captured(1);
        if (kind == QLatin1String("translate"))
            all.translate(numberOr(n, 0, 0), numberOr(n, 1, 0));
        else if (kind == QLatin1String("scale"))
            all.scale(numberOr(n, 0, 1), numberOr(n, 1, numberOr(n, 0, 1)));
        else if (kind == QLatin1String("rotate")) {
            all.translate(numberOr(n, 1, 0), numberOr(n, 2, 0));
            all.rotate(numberOr(n, 0, 0));
            all.translate(-numberOr(n, 1, 0), -numberOr(n, 2, 0));
        } else if (kind == QLatin1String("matrix") && n.size() == 6)
            all = QTransform(n[0], n[1], n[2], n[3], n[4], n[5]) * all;
    }
    return all;
}

Placement placementOf(const QTransform& matrix, double opacity)
{
    Placement placement;
    placement.opacity = opacity;
    placement.x = matrix.dx();
    placement.y = matrix.dy();
    placement.scaleX = std::hypot(matrix.m11(), matrix.m12());
    placement.scaleY = placement.scaleX > 0 ? matrix.determinant() / placement.scaleX : 0;
    placement.rotation = qRadiansToDegrees(std::atan2(matrix.m12(), matrix.m11()));
    if (std::abs(std::abs(placement.rotation) - 180) < 1e-9) { // half a turn becomes negative scales, as for mirroring
        placement.rotation = 0;
        placement.scaleX = -placement.scaleX;
        placement.scaleY = -placement.scaleY;
    }
    return placement;
}

QByteArray written(const pugi::xml_node& node)
{
    struct Writer : pugi::xml_writer {
        void write(const void* data, size_t size) override
        {
            text.append(static_cast<const char*>(data), qsizetype(size));
        }
        QByteArray text;
    } writer;
    node.print(writer, "", pugi::format_raw);
    return writer.text;
}
