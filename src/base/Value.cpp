#include "base/Value.h"

#include <algorithm>
#include <cmath>

namespace {

const Value nothing;

template <class Entries, class Key>
auto findEntry(Entries& entries, const Key& key)
{
    return std::find_if(entries.begin(), entries.end(), [&](const auto& entry) { return entry.key == key; });
}

template <class Key>
const Value& readEntry(const std::vector<Value::Entry>& entries, const Key& key)
{
    const auto found = findEntry(entries, key);
    return found == entries.end() ? nothing : found->value;
}

bool namesAnItem(const QString& key)
{
    return !key.isEmpty() && std::all_of(key.begin(), key.end(), [](QChar c) { return c >= u'0' && c <= u'9'; });
}

bool isNumber(const Value& value)
{
    return value.type() == Value::Type::Integer || value.type() == Value::Type::Number;
}

qint64 cutToInteger(double number)
{
    constexpr double limit = 9.2e18; // what a 64-bit integer holds, with a margin for rounding
    return std::isfinite(number) ? qint64(std::clamp(number, -limit, limit)) : 0;
}

} // namespace

Value::Value() = default;
Value::Value(const Value& other) = default;
Value::Value(Value&& other) noexcept = default;
Value& Value::operator=(const Value& other) = default;
Value& Value::operator=(Value&& other) noexcept = default;
Value::~Value() = default;

Value::Value(std::nullptr_t) {}
Value::Value(bool truth) : _value(truth) {}
Value::Value(int integer) : _value(qint64(integer)) {}
Value::Value(unsigned integer) : _value(qint64(integer)) {}
Value::Value(qint64 integer) : _value(integer) {}
Value::Value(double number) : _value(number) {}
Value::Value(const QString& text) : _value(text) {}
Value::Value(const char* text) : _value(QString::fromUtf8(text)) {}
Value::Value(const QByteArray& bytes) : _value(bytes) {}
Value::Value(const QDateTime& date) : _value(date) {}

Value::Value(std::initializer_list<Entry> entries) : Value(record(entries)) {}

Value Value::list(std::vector<Value> items)
{
    return list(std::move(items), {});
}

Value Value::list(std::vector<Value> items, std::vector<Entry> entries)
{
    Value value;
    Tree& tree = value.editTree(Type::List);
    tree.items = std::move(items);
    tree.entries = std::move(entries);
    return value;
}

Value Value::record()
{
    return record(std::vector<Entry>());
}

Value Value::record(std::vector<Entry> entries)
{
    Value value;
    value.editTree(Type::Record).entries = std::move(entries);
    return value;
}

bool Value::isNumeric() const
{
    bool numeric = isNumber(*this);
    if (type() == Type::Text)
        std::get<QString>(_value).toDouble(&numeric);
    return numeric && std::isfinite(number());
}

bool Value::truth() const
{
    switch (type()) {
    case Type::Nothing: return false;
    case Type::Truth: return std::get<bool>(_value);
    case Type::Integer: return std::get<qint64>(_value) != 0;
    case Type::Number: return std::get<double>(_value) != 0 && !std::isnan(std::get<double>(_value));
    case Type::Text: {
        const QString& text = std::get<QString>(_value);
        return !text.isEmpty() && text != QLatin1String("0") && text != QLatin1String("false");
    }
    default: return true;
    }
}

qint64 Value::integer() const
{
    if (type() == Type::Integer)
        return std::get<qint64>(_value);
    if (type() == Type::Text) {
        bool whole = false;
        const qint64 integer = std::get<QString>(_value).toLongLong(&whole);
        if (whole)
            return integer;
    }
    return cutToInteger(number());
}

double Value::number() const
{
    switch (type()) {
    case Type::Truth: return std::get<bool>(_value) ? 1 : 0;
    case Type::Integer: return double(std::get<qint64>(_value));
    case Type::Number: return std::get<double>(_value);
    case Type::Text: return std::get<QString>(_value).toDouble();
    case Type::Date: return double(std::get<QDateTime>(_value).toMSecsSinceEpoch());
    default: return 0;
    }
}

QString Value::text() const
{
    switch (type()) {
    case Type::Truth: return std::get<bool>(_value) ? "true" : "false";
    case Type::Integer: return QString::number(std::get<qint64>(_value));
    case Type::Number: return QString::number(std::get<double>(_value), 'f', QLocale::FloatingPointShortest);
    case Type::Text: return std::get<QString>(_value);
    case Type::Bytes: return QString::fromUtf8(std::get<QByteArray>(_value));
    default: return {};
    }
}

QByteArray Value::bytes() const
{
    return type() == Type::Bytes ? std::get<QByteArray>(_value) : QByteArray();
}

QDateTime Value::date() const
{
    return type() == Type::Date ? std::get<QDateTime>(_value) : QDateTime();
}

int Value::size() const
{
    return int(items().size() + size_t(std::distance(Iterator(tree(), items().size()), end())));
}

const Value& Value::operator[](int index) const&
{
    const std::vector<Value>& all = items();
    return index >= 0 && index < int(all.size()) ? all[size_t(index)] : (*this)[QString::number(index)];
}

Value::Iterator Value::begin() const
{
    return {tree(), 0};
}

Value::Iterator Value::end() const
{
    return {tree(), items().size() + entries().size()};
}

Value::Iterator::Iterator(const Tree* tree, size_t place) : _tree(tree), _place(place)
{
    if (!tree || place < tree->items.size())
        return;
    const size_t count = tree->items.size();
    while (_place - count < tree->entries.size() && !namesAnItem(tree->entries[_place - count].key))
        ++_place;
}

const Value& Value::Iterator::operator*() const
{
    const size_t count = _tree->items.size();
    return _place < count ? _tree->items[_place] : _tree->entries[_place - count].value;
}

Value Value::packed() const
{
    return list(std::vector<Value>(begin(), end()));
}

void Value::append(Value item)
{
    if (size() > int(items().size()))
        *this = packed();
    editTree(Type::List).items.push_back(std::move(item));
}

void Value::removeItem(int index)
{
    if (index < 0 || index >= int(items().size()))
        return remove(QString::number(index));
    std::vector<Value>& all = editTree(Type::List).items;
    all.erase(all.begin() + index);
}

const std::vector<Value::Entry>& Value::entries() const
{
    static const std::vector<Entry> none;
    const Tree* const all = tree();
    return all ? all->entries : none;
}

const Value& Value::operator[](QLatin1String key) const&
{
    return readEntry(entries(), key);
}

const Value& Value::operator[](const QString& key) const&
{
    return readEntry(entries(), key);
}

bool Value::contains(const QString& key) const
{
    return findEntry(entries(), key) != entries().end();
}

void Value::set(const QString& key, Value value)
{
    edit(key) = std::move(value);
}

void Value::remove(const QString& key)
{
    if (contains(key))
        std::erase_if(editTree(type()).entries, [&](const Entry& entry) { return entry.key == key; });
}

Value& Value::edit(const QString& key)
{
    std::vector<Entry>& all = editTree(isList() ? Type::List : Type::Record).entries;
    const auto found = findEntry(all, key);
    return found == all.end() ? all.emplace_back(Entry{key, {}}).value : found->value;
}

Value& Value::edit(int index)
{
    if (const QString key = QString::number(index); contains(key))
        return edit(key);
    std::vector<Value>& all = editTree(Type::List).items;
    if (index >= int(all.size()))
        all.resize(size_t(index) + 1);
    return all[size_t(std::max(index, 0))];
}

const Value::Tree* Value::tree() const
{
    if (const auto* list = std::get_if<ListTree>(&_value))
        return list->constData();
    if (const auto* record = std::get_if<RecordTree>(&_value))
        return record->constData();
    return nullptr;
}

// The tree for writing, copied first if other values share it. A value of another type becomes an empty list or record.
Value::Tree& Value::editTree(Type wanted)
{
    if (type() != wanted) {
        QSharedDataPointer<Tree> fresh(new Tree);
        if (wanted == Type::List)
            _value = ListTree{std::move(fresh)};
        else
            _value = RecordTree{std::move(fresh)};
    }
    return wanted == Type::List ? *std::get<ListTree>(_value) : *std::get<RecordTree>(_value);
}

const std::vector<Value>& Value::items() const
{
    static const std::vector<Value> none;
    const Tree* const all = tree();
    return all ? all->items : none;
}

// A server may send the same number as an integer here and as a double there.
bool operator==(const Value& a, const Value& b)
{
    if (a.type() != b.type())
        return isNumber(a) && isNumber(b) && a.number() == b.number();
    return a._value == b._value || (a.tree() && a.items() == b.items() && a.entries() == b.entries());
}
