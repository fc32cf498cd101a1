// One value for everything that comes from the server or goes to it: arguments, replies, stored entries.
//
//     Value args{{"gid", goods["gid"]}, {"count", 1}};
//     for (const Value& player : reply["players"]) names += player["name"].text();
//
// Reading never fails: a missing key, an index beyond the end or the wrong type reads as nothing, 0, "" or an empty
// list, and numbers may arrive as text. Copies are cheap and independent: changing one leaves the others as they were.
#pragma once

#include <QByteArray>
#include <QDateTime>
#include <QSharedData>
#include <QString>

#include <initializer_list>
#include <iterator>
#include <utility>
#include <variant>
#include <vector>

class Value {
public:
    enum class Type { Nothing, Truth, Integer, Number, Text, Bytes, Date, List, Record };
    struct Entry;
    class Iterator;

    // Not inline: nearly every file handles values, and would compile all of this again.
    Value();
    Value(const Value& other);
    Value(Value&& other) noexcept;
    Value& operator=(const Value& other);
    Value& operator=(Value&& other) noexcept;
    ~Value();

    Value(std::nullptr_t);
    Value(bool truth);
    Value(int integer);
    Value(unsigned integer);
    Value(qint64 integer);
    Value(double number);
    Value(const QString& text);
    Value(const char* text);
    Value(const QByteArray& bytes);
    Value(const QDateTime& date);
    Value(std::initializer_list<Entry> entries); // a record
    template <class T>
    Value(T*) = delete; // would be taken for a boolean

    static Value list(std::vector<Value> items = {});
    static Value list(std::vector<Value> items, std::vector<Entry> entries);
    static Value record();
    static Value record(std::vector<Entry> entries);

    Type type() const { return Type(_value.index()); }
    bool isNothing() const { return type() == Type::Nothing; }
    bool isList() const { return type() == Type::List; }
    bool isRecord() const { return type() == Type::Record; }
    bool isNumeric() const; // a finite number, or a text that is one

    // Readings. A fraction is cut toward zero; a text that is not a number reads 0; "", "0" and "false" read false.
    bool truth() const;
    qint64 integer() const;
    double number() const;
    QString text() const;
    QByteArray bytes() const;
    QDateTime date() const;

    // Items of a list. A list that has gaps, or begins at 1, arrives with entries named "1", "2": these are items too.
    // They keep these numbers as indexes, so a loop from 0 to size() may miss some: iterate, or use `packed`.
    int size() const;
    const Value& operator[](int index) const&;
    Iterator begin() const;
    Iterator end() const;
    const std::vector<Value>& items() const; // without the items that came as entries
    Value packed() const;                    // all items in a list without gaps, from 0 on
    void append(Value item);
    void removeItem(int index);

    // Named entries, of a record or beside the items of a list, in the order in which they came.
    const std::vector<Entry>& entries() const;
    const Value& operator[](const char* key) const& { return (*this)[QLatin1String(key)]; }
    const Value& operator[](QLatin1String key) const&;
    const Value& operator[](const QString& key) const&;
    bool contains(const QString& key) const;
    void set(const QString& key, Value value);
    void remove(const QString& key);

    // On a temporary it returns a copy: `for (const Value& player : readTeam()["players"])` is safe.
    template <class Key>
    Value operator[](const Key& key) const&&
    {
        return (*this)[key];
    }

    // The part itself, to be changed in place. A missing part is created.
    Value& edit(const QString& key);
    Value& edit(int index);

    friend bool operator==(const Value& a, const Value& b);

private:
    struct Tree;
    struct ListTree : QSharedDataPointer<Tree> {};
    struct RecordTree : QSharedDataPointer<Tree> {};

    const Tree* tree() const;
    Tree& editTree(Type type);

    std::variant<std::monostate, bool, qint64, double, QString, QByteArray, QDateTime, ListTree, RecordTree> _value;
};

struct Value::Entry {
    QString key;
    Value value;

    friend bool operator==(const Entry& a, const Entry& b) { return a.key == b.key && a.value == b.value; }
};

struct Value::Tree : QSharedData {
    std::vector<Value> items;
    std::vector<Entry> entries;
};

class Value::Iterator {
public:
    using iterator_category = std::forward_iterator_tag;
    using value_type = Value;
    using difference_type = std::ptrdiff_t;
    using pointer = const Value*;
    using reference = const Value&;

    Iterator() = default;
    Iterator(const Tree* tree, size_t place); // the first item from there on

    const Value& operator*() const;
    const Value* operator->() const { return &**this; }
    Iterator& operator++() { return *this = Iterator(_tree, _place + 1); }
    Iterator operator++(int) { return std::exchange(*this, Iterator(_tree, _place + 1)); }
    bool operator==(const Iterator& other) const = default;

private:
    const Tree* _tree = nullptr;
    size_t _place = 0; // an index into the items, continued into the entries
};
