// One half of a match: the records of its file, which are taken off the front one by one. They stay one text until
// then.
#pragma once

#include "classes/movie/model/MovieRecord.h"

#include <optional>

class MovieInfo {
public:
    static constexpr qsizetype largestText = 16 << 20; // ten times a usual half

    // None when the file is no whole zlib stream, or its text is larger than that.
    static std::optional<MovieInfo> fromFile(const QByteArray& file);

    explicit MovieInfo(QByteArray text = {}) : _text(std::move(text)) {} // records between colons

    bool hasData() const { return _next <= _text.size(); }
    std::optional<MovieRecord> getData();
    void putBack() { _next = _last; } // the record that was taken last

private:
    QByteArray _text;
    qsizetype _next = 0; // where records begin
    qsizetype _last = 0;
};
