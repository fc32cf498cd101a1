/*
 * Appends a value to the output as a marker and its content, going down through lists and records.
 * Each text or object gets a number when it first occurs, and later occurrences write that number
 * instead. The numbers must run exactly as Amf3Reader counts them, so an object takes its number
 * before its content is written. The tables hold views and addresses rather than copies.
 */
#include "amf/Amf3Writer.h"

#include <QtEndian>

#include <limits>

namespace {

// The number under which a text or object is known, and whether it is new.
template <class Thing>
std::pair<quint32, bool> number(QHash<Thing, quint32>& known, const Thing& thing)
{
    // Counted before known[thing] inserts, so the first thing gets 0 and the second 1.
    const auto count = quint32(known.size());
    quint32& number = known[thing];
    const bool isNew = known.size() > count;
    if (isNew)
        number = count;
    return {number, isNew};
}

// Equal for values that share their content.
std::pair<const void*, qsizetype> identity(const Value& value)
{
    if (value.isList() || value.isRecord())
        return {&value.entries(), 0};
    const QByteArray bytes = value.bytes();
    // Without bytes there is no data to tell values apart by, so the address of the value itself
    // serves.
    if (bytes.isEmpty())
        return {&value, 0};
    return {bytes.constData(), bytes.size()};
}

Amf3Type objectType(const Value& value)
{
    switch (value.type()) {
    case Value::Type::Bytes: return Amf3Type::ByteArray;
    case Value::Type::Date: return Amf3Type::Date;
    default: return Amf3Type::Array;
    }
}

} // namespace

void Amf3Writer::write(const Value& value)
{
    switch (value.type()) {
    case Value::Type::Nothing: writeType(Amf3Type::Null); break;
    case Value::Type::Truth: writeType(value.truth() ? Amf3Type::True : Amf3Type::False); break;
    case Value::Type::Integer: writeInteger(value.integer()); break;
    case Value::Type::Number:
        writeType(Amf3Type::Double);
        writeDouble(value.number());
        break;
    case Value::Type::Text:
        writeType(Amf3Type::String);
        writeText(value.text());
        break;
    default: writeObject(value);
    }
}

void Amf3Writer::writeInteger(qint64 integer)
{
    constexpr qint64 limit = 1 << 28;
    if (integer >= -limit && integer < limit) {
        writeType(Amf3Type::Integer);
        // Keeps the low 29 bits of a negative number: -1 becomes 0x1fffffff, and the reader's two
        // shifts bring the sign back.
        writeUnsigned(quint32(integer) & 0x1fffffff);
    } else {
        writeType(Amf3Type::Double);
        writeDouble(double(integer));
    }
}

// See Amf3Reader::readUnsigned.
void Amf3Writer::writeUnsigned(quint32 number)
{
    if (number >= 1 << 29)
        throw AmfError();
    // For example, 200 is written as 81 48, and 1 << 21, the first long number, as 80 C0 80 00.
    // The cast to char drops the higher bits, which earlier bytes already hold.
    const bool isLong = number >= 1 << 21; // then the fourth byte holds eight bits
    const int last = isLong ? 8 : 7;
    if (isLong)
        _output.append(char(number >> 22 | 0x80));
    if (number >= 1 << 14)
        _output.append(char(number >> (last + 7) | 0x80));
    if (number >= 1 << 7)
        _output.append(char(number >> last | 0x80));
    _output.append(char(isLong ? number : number & 0x7f));
}

void Amf3Writer::writeHead(qsizetype size)
{
    // Checked before the cast, which could cut a huge size down to a small one. The shift below
    // leaves 28 bits for the size.
    if (size >= 1 << 28)
        throw AmfError();
    writeUnsigned(quint32(size) << 1 | 1);
}

void Amf3Writer::writeDouble(double number)
{
    char bytes[sizeof number];
    qToBigEndian(number, bytes);
    _output.append(bytes, sizeof number);
}

void Amf3Writer::writeText(const QString& text)
{
    if (text.isEmpty())
        return writeHead(0); // the empty text has no number
    const auto [known, isNew] = number(_texts, QStringView(text));
    if (!isNew)
        return writeUnsigned(known << 1);
    const QByteArray bytes = text.toUtf8();
    writeHead(bytes.size());
    _output.append(bytes);
}

void Amf3Writer::writeObject(const Value& value)
{
    writeType(objectType(value));
    const auto [known, isNew] = number(_objects, identity(value));
    if (isNew) {
        // Takes the slot before the content is written, because objects inside push slots of their
        // own and the slots must match the numbers.
        _levels.push_back(0);
        const int levels = _nesting.enter([&] { writeNewObject(value); });
        _levels[known] = levels;
    } else {
        writeUnsigned(known << 1);
        // A reference is short, but the reader counts the full depth of what it stands for, so the
        // same limit applies here.
        _nesting.addLevels(_levels[known]);
    }
}

void Amf3Writer::writeNewObject(const Value& value)
{
    if (value.type() == Value::Type::Date) {
        const QDateTime date = value.date();
        writeHead(0);
        // The reader turns NaN back into an invalid date.
        writeDouble(date.isValid() ? double(date.toMSecsSinceEpoch()) : std::numeric_limits<double>::quiet_NaN());
    } else if (value.type() == Value::Type::Bytes) {
        const QByteArray bytes = value.bytes();
        writeHead(bytes.size());
        _output.append(bytes);
    } else {
        // The head counts the items only, although the named entries come before them.
        writeHead(qsizetype(value.items().size()));
        for (const auto& [key, entry] : value.entries()) {
            if (key.isEmpty())
                continue; // the empty key ends the entries
            writeText(key);
            write(entry);
        }
        // Written even when there are no entries: otherwise the reader would take the first item
        // for a key.
        writeText({});
        for (const Value& item : value.items())
            write(item);
    }
}
