// One half of a match: the records of its file, read one after another. The text is split only as they are read.
#pragma once

#include "classes/movie/model/MovieRecord.h"

#include <optional>

class MovieInfo {
public:
    static constexpr qsizetype largestText = 16 << 20; // ten times a usual half

    // None if the file is not a complete zlib stream, or its text is larger than `largestText`.
    static std::optional<MovieInfo> fromFile(const QByteArray& file);

    explicit MovieInfo(QByteArray text = {}) : _text(std::move(text)) {} // records separated by colons

    bool hasData() const { return _next <= _text.size(); }
    std::optional<MovieRecord> getData();
    void putBack() { _next = _last; } // the next getData() returns the last record again

private:
    QByteArray _text;
    qsizetype _next = 0; // where records begin
    qsizetype _last = 0;
};
