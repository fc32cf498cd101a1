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

    // To be called for what is kept of the input. A value can be fifty times as large as the byte that it is read from:
    // replies of the game are far from that, and others may not fill the memory.
    void claim(size_t memory)
    {
        if (memory > _memory)
            throw AmfError();
        _memory -= memory;
    }

    // Reads a number of items that only the input vouches for. Memory is set aside for all of them at once, so each
    // must be able to have a byte of its own, besides those that are still due to the lists around this one.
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
    // Screens show every item and letter. What is far longer than anything in the game would hold them up for minutes.
    static constexpr size_t mostParts = 5000;
    static constexpr size_t longestText = 150'000; // 50,000 letters of Japanese

    static constexpr size_t spareMemory = 16 * 1024 * 1024;
    static constexpr size_t memoryForByte = 16;

    const char* _next;
    const char* _end;
    size_t _memory;
    size_t _due = 0;
};
