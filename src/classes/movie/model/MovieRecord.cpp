#include "classes/movie/model/MovieRecord.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>
#include <optional>

namespace {

std::optional<double> numberIn(std::string_view text)
{
    double number = 0;
    const char* const end = text.data() + text.size();
    const std::from_chars_result result = std::from_chars(text.data(), end, number);
    if (result.ec != std::errc() || result.ptr != end || !std::isfinite(number))
        return {};
    return number;
}

} // namespace

MovieRecord::MovieRecord(QByteArray text, char separator) : _text(std::move(text))
{
    for (qsizetype end = _text.indexOf(separator); end >= 0; end = _text.indexOf(separator, end + 1))
        _ends.push_back(int(end));
    _ends.push_back(int(_text.size()));
}

std::string_view MovieRecord::field(int index) const
{
    if (index < 0 || index >= size())
        return "";
    const int start = index == 0 ? 0 : _ends[size_t(index - 1)] + 1;
    return {_text.constData() + start, size_t(_ends[size_t(index)] - start)};
}

bool MovieRecord::isNumber(int index) const
{
    return numberIn(field(index)).has_value();
}

double MovieRecord::real(int index) const
{
    return std::clamp<double>(numberIn(field(index)).value_or(0), -largest, largest);
}

qint64 MovieRecord::iid(int index) const
{
    return qint64(std::clamp<double>(numberIn(field(index)).value_or(0), 0, std::numeric_limits<quint32>::max()));
}

QString MovieRecord::text(int index) const
{
    const std::string_view bytes = field(index);
    return QString::fromUtf8(bytes.data(), qsizetype(bytes.size()));
}

QString MovieRecord::decodedText(int index) const
{
    const std::string_view encoded = field(index);
    QByteArray bytes;
    for (size_t i = 0; i < encoded.size(); ++i) {
        const char* const digits = encoded.data() + i + 1;
        unsigned char byte = 0;
        if (encoded[i] == '%' && i + 2 < encoded.size()
            && std::from_chars(digits, digits + 2, byte, 16).ptr == digits + 2) {
            bytes += char(byte);
            i += 2;
        } else {
            bytes += encoded[i];
        }
    }
    return QString::fromUtf8(bytes);
}

MovieRecord MovieRecord::items(int index) const
{
    const std::string_view bytes = field(index);
    return MovieRecord(QByteArray(bytes.data(), qsizetype(bytes.size())), ' ');
}
