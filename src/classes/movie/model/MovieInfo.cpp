#include "classes/movie/model/MovieInfo.h"

#include <zlib.h>

std::optional<MovieInfo> MovieInfo::fromFile(const QByteArray& file)
{
    constexpr qsizetype step = 64 << 10;
    z_stream stream{};
    if (inflateInit(&stream) != Z_OK)
        return {};
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(file.constData()));
    stream.avail_in = uInt(file.size());
    QByteArray text;
    int state = Z_OK;
    while (state == Z_OK && text.size() <= largestText) {
        text.resize(text.size() + step);
        stream.next_out = reinterpret_cast<Bytef*>(text.data()) + stream.total_out;
        stream.avail_out = uInt(step);
        state = inflate(&stream, Z_NO_FLUSH);
        text.resize(qsizetype(stream.total_out));
    }
    inflateEnd(&stream);
    if (state != Z_STREAM_END || text.size() > largestText)
        return {};
    text.squeeze();
    return MovieInfo(text);
}

std::optional<MovieRecord> MovieInfo::getData()
{
    if (!hasData())
        return {};
    const qsizetype colon = _text.indexOf(':', _next);
    const qsizetype end = colon < 0 ? _text.size() : colon;
    _last = std::exchange(_next, end + 1);
    return MovieRecord(_text.sliced(_last, end - _last));
}
