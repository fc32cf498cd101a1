/*
 * Encodes or decodes a single value with fresh tables and a fresh nesting count for each call, and
 * turns AmfError into an empty result.
 */
#include "amf/Amf3.h"

#include "amf/Amf3Reader.h"
#include "amf/Amf3Writer.h"

QByteArray encodeAmf3(const Value& value)
try {
    QByteArray bytes;
    AmfNesting nesting;
    Amf3Writer(bytes, nesting).write(value);
    return bytes;
} catch (const AmfError&) {
    return {};
}

std::optional<Value> decodeAmf3(const QByteArray& bytes)
try {
    AmfInput input(bytes);
    AmfNesting nesting;
    Value value = Amf3Reader(input, nesting).read();
    return input.atEnd() ? std::optional(std::move(value)) : std::nullopt;
} catch (const AmfError&) {
    return {};
}
