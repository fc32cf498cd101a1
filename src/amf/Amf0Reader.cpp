/*
 * Turns a marker byte and the bytes after it into a Value, and calls itself for the parts inside.
 * Objects and arrays pass through _objects, which numbers them in the order in which they begin,
 * so that a later reference finds them. AMF3 values go to _amf3, which has its own tables but
 * shares the nesting limit. Both tables last as long as the reader, so one reader must read the
 * whole of a body.
 */
#include "amf/Amf0Reader.h"

#include "amf/Amf0Type.h"

Value Amf0Reader::read()
{
    switch (Amf0Type(_input.read<quint8>())) {
    case Amf0Type::Number: return _input.read<double>();
    case Amf0Type::Boolean: return _input.read<quint8>() != 0;
    case Amf0Type::String: return _input.readShortText();
    case Amf0Type::LongString:
    case Amf0Type::XmlDocument: return _input.takeText(_input.read<quint32>());
    case Amf0Type::Null:
    case Amf0Type::Undefined:
    case Amf0Type::Unsupported: return {};
    case Amf0Type::Date: return readDate();
    case Amf0Type::Reference: return _objects.at(_input.read<quint16>());
    case Amf0Type::TypedObject: _input.readShortText(); [[fallthrough]]; // its class
    case Amf0Type::Object: return _objects.add([&] { return Value::record(readEntries()); });
    case Amf0Type::MixedArray: return _objects.add([&] { return readMixedArray(); });
    case Amf0Type::Array: return _objects.add([&] { return readArray(); });
    case Amf0Type::Amf3: return _amf3.read();
    default: throw AmfError();
    }
}

Value Amf0Reader::readDate()
{
    const QDateTime date = _input.readDate();
    _input.read<qint16>(); // a time zone, of no meaning
    return date;
}

Value Amf0Reader::readArray()
{
    const auto size = _input.read<quint32>();
    return Value::list(_input.readItems(size, [&] { return read(); }));
}

// A mixed array holds its items as entries, named by their numbers.
Value Amf0Reader::readMixedArray()
{
    _input.read<quint32>(); // about how many entries will come
    std::vector<Value> items;
    std::vector<Value::Entry> names;
    for (Value::Entry& entry : readEntries()) {
        // Only the number that is next in turn becomes an item. The keys 0, 1 and 3 give two items
        // and an entry named "3", since 2 was expected.
        if (entry.key == QString::number(items.size()))
            items.push_back(std::move(entry.value));
        else
            names.push_back(std::move(entry));
    }
    return AmfObjects::array(std::move(items), std::move(names));
}

std::vector<Value::Entry> Amf0Reader::readEntries()
{
    std::vector<Value::Entry> entries;
    for (QString key = _input.readShortText(); !key.isEmpty(); key = _input.readShortText())
        _input.addEntry(entries, key, read());
    // The empty key alone does not end an object: its marker must follow, and is consumed here.
    if (Amf0Type(_input.read<quint8>()) != Amf0Type::ObjectEnd)
        throw AmfError();
    return entries;
}
