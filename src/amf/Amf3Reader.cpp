#include "amf/Amf3Reader.h"

namespace {

constexpr size_t objectSize = 2 * sizeof(Value) + 64; // the memory of an empty object, with its place in _objects

// The lowest bit of a head tells a new text or object from a reference to an earlier one.
bool isReference(quint32 head)
{
    return !(head & 1);
}

template <class Known>
auto& known(Known& all, size_t number)
{
    if (number >= all.size())
        throw AmfError();
    return all[number];
}

// Whether a dictionary's key can name an entry. Objects and byte arrays cannot, and their entries are left out.
bool isName(const Value& key)
{
    return key.type() == Value::Type::Text || key.type() == Value::Type::Integer || key.type() == Value::Type::Number;
}

} // namespace

Value Amf3Reader::read()
{
    const auto type = Amf3Type(_input.read<quint8>());
    switch (type) {
    case Amf3Type::Undefined:
    case Amf3Type::Null: return {};
    case Amf3Type::False: return false;
    case Amf3Type::True: return true;
    case Amf3Type::Integer: return qint32(readUnsigned() << 3) >> 3; // the sign is the 29th bit
    case Amf3Type::Double: return _input.read<double>();
    case Amf3Type::String: return readText();
    default: return readObject(type);
    }
}

// Reads up to four bytes. Each of the first three holds seven bits, and its highest bit says whether more follow. The
// fourth holds eight.
quint32 Amf3Reader::readUnsigned()
{
    quint32 number = 0;
    for (int i = 0; i < 3; ++i) {
        const auto byte = _input.read<quint8>();
        number = number << 7 | (byte & 0x7f);
        if (byte < 0x80)
            return number;
    }
    return number << 8 | _input.read<quint8>();
}

QString Amf3Reader::readText()
{
    const quint32 head = readUnsigned();
    if (isReference(head))
        return known(_texts, head >> 1);
    if (head >> 1 == 0)
        return {}; // the empty text has no number
    return _texts.emplace_back(_input.takeText(head >> 1));
}

Value Amf3Reader::readObject(Amf3Type type)
{
    const quint32 head = readUnsigned();
    if (isReference(head))
        return _objects.at(head >> 1);
    _input.claim(objectSize);
    return _objects.add([&] { return readNewObject(type, head >> 1); });
}

Value Amf3Reader::readNewObject(Amf3Type type, quint32 size)
{
    switch (type) {
    case Amf3Type::XmlDocument:
    case Amf3Type::Xml: return _input.takeText(size);
    case Amf3Type::Date: return _input.readDate();
    case Amf3Type::Array: return readArray(size);
    case Amf3Type::Object: return readRecord(size);
    case Amf3Type::ByteArray: return _input.take(size).toByteArray();
    case Amf3Type::IntVector: return readNumbers<qint32>(size);
    case Amf3Type::UnsignedVector: return readNumbers<quint32>(size);
    case Amf3Type::DoubleVector: return readNumbers<double>(size);
    case Amf3Type::ObjectVector:
        _input.read<quint8>(); // whether its length is fixed
        readText();            // the class of its items
        return Value::list(readItems(size));
    case Amf3Type::Dictionary: return readDictionary(size);
    default: throw AmfError();
    }
}

Value Amf3Reader::readArray(quint32 size)
{
    std::vector<Value::Entry> entries = startEntries();
    readNamedEntries(entries);
    return AmfObjects::array(readItems(size), std::move(entries));
}

Value Amf3Reader::readRecord(quint32 head)
{
    const Class& kind = readClass(head);
    _input.claim(kind.members.size() * sizeof(Value::Entry));
    std::vector<Value::Entry> entries = startEntries();
    for (const QString& member : kind.members)
        entries.push_back({member, read()});
    if (kind.open)
        readNamedEntries(entries);
    return Value::record(std::move(entries));
}

const Amf3Reader::Class& Amf3Reader::readClass(quint32 head)
{
    if (isReference(head))
        return known(_classes, head >> 1);
    if (head & 2)
        throw AmfError(); // its objects are written in a way that only the class itself knows
    readText();           // its name
    Class kind{.members = {}, .open = bool(head & 4)};
    const quint32 count = head >> 3;
    _input.claim(count * sizeof(QString)); // for all names at once: a growing vector takes twice as much
    kind.members.reserve(count);
    while (kind.members.size() < count)
        kind.members.push_back(readText());
    return _classes.emplace_back(std::move(kind));
}

Value Amf3Reader::readDictionary(quint32 size)
{
    _input.read<quint8>(); // whether it holds its keys weakly
    std::vector<Value::Entry> entries;
    for (; size > 0; --size) {
        const Value key = read();
        Value value = read();
        if (isName(key))
            _input.addEntry(entries, key.text(), std::move(value));
    }
    return Value::record(std::move(entries));
}

template <class Number>
Value Amf3Reader::readNumbers(quint32 size)
{
    _input.read<quint8>(); // whether its length is fixed
    return Value::list(_input.readItems(size, [&] { return _input.read<Number>(); }));
}

std::vector<Value> Amf3Reader::readItems(quint32 size)
{
    return _input.readItems(size, [&] { return read(); });
}

// Records of one kind follow each other, so the next one is likely to be as large as the last. The guess is used for
// one record only, so a wrong one wastes no more memory than the last record used.
std::vector<Value::Entry> Amf3Reader::startEntries()
{
    std::vector<Value::Entry> entries;
    entries.reserve(std::exchange(_likelySize, 0));
    return entries;
}

void Amf3Reader::readNamedEntries(std::vector<Value::Entry>& entries)
{
    for (QString key = readText(); !key.isEmpty(); key = readText())
        _input.addEntry(entries, key, read());
    _likelySize = entries.size();
}
