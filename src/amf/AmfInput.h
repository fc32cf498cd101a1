// Bytes from outside, read from front to back. Reading past the end throws AmfError.
#pragma once

#include "amf/AmfNesting.h"
#include "base/Utf8.h"
#include "base/Value.h"

#include <QByteArrayView>
#include <QtEndian>

#include <cmath>

class AmfInput {
public:
    explicit AmfInput(QByteArrayView bytes)
        : _next(bytes.data()),
          _end(_next + bytes.size()),
          _memory(spareMemory + memoryForByte * size_t(bytes.size()))
    {
    }

    bool atEnd() const { return _next == _end; }

    template <class Number> // big-endian
    Number read()
    {
        return qFromBigEndian<Number>(take(sizeof(Number)).data());
    }

    QByteArrayView take(size_t size)
    {
        if (size > size_t(_end - _next))
            throw AmfError();
        return QByteArrayView(std::exchange(_next, _next + size), qsizetype(size));
    }

    QString takeText(size_t size)
    {
        if (size > longestText)
            throw AmfError();
        return decodeUtf8(take(size));
    }
    QString readShortText() { return takeText(read<quint16>()); }

    QDateTime readDate()
    {
        constexpr double limit = 8.64e15; // a hundred million days
        const auto milliseconds = read<double>();
        return std::abs(milliseconds) <= limit ? QDateTime::fromMSecsSinceEpoch(qint64(milliseconds)) : QDateTime();
    }

    // Call this for all memory that is kept for the input: it throws when that exceeds the limit. A value can be fifty
    // times as large as the byte that it is read from, so a hostile reply could fill the memory. The game's own replies
    // are far from that.
    void claim(size_t memory)
    {
        if (memory > _memory)
            throw AmfError();
        _memory -= memory;
    }

    // Reads `count` items. The count comes from the input and may be wrong, and memory for all items is reserved at
    // once. So the rest of the input must have a byte for each, and for each item that the enclosing lists still need.
    template <class Read>
    std::vector<Value> readItems(size_t count, Read read)
    {
        const auto left = size_t(_end - _next);
        if (count > mostParts || _due > left || count > left - _due)
            throw AmfError();
        claim(count * sizeof(Value));
        _due += count;
        std::vector<Value> items;
        items.reserve(count);
        for (; count > 0; --count) {
            --_due;
            items.emplace_back(read());
        }
        return items;
    }

    void addEntry(std::vector<Value::Entry>& entries, QString key, Value value) // lists with gaps come as entries too
    {
        if (entries.size() == mostParts)
            throw AmfError();
        claim(sizeof(Value::Entry));
        entries.push_back({std::move(key), std::move(value)});
    }

private:
    // Screens show every item and letter. A list or text far longer than any in the game would block them for minutes.
    static constexpr size_t mostParts = 5000;
    static constexpr size_t longestText = 150'000; // 50,000 letters of Japanese

    static constexpr size_t spareMemory = 16 * 1024 * 1024;
    static constexpr size_t memoryForByte = 16;

    const char* _next;
    const char* _end;
    size_t _memory;
    size_t _due = 0;
};
