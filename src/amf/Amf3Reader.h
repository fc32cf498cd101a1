// Reads the AMF3 values of one message. They refer to earlier texts, objects and classes by number.
#pragma once

#include "amf/Amf3Type.h"
#include "amf/AmfInput.h"
#include "amf/AmfObjects.h"

#include <deque>

class Amf3Reader {
public:
    Amf3Reader(AmfInput& input, AmfNesting& nesting) : _input(input), _objects(nesting) {}

    Value read();

private:
    struct Class {
        std::vector<QString> members;
        bool open; // its objects may have further entries
    };

    quint32 readUnsigned();
    QString readText();
    Value readObject(Amf3Type type);
    Value readNewObject(Amf3Type type, quint32 size);
    Value readArray(quint32 size);
    Value readRecord(quint32 head);
    Value readDictionary(quint32 size);
    template <class Number>
    Value readNumbers(quint32 size);
    std::vector<Value> readItems(quint32 size);
    const Class& readClass(quint32 head);
    std::vector<Value::Entry> startEntries();
    void readNamedEntries(std::vector<Value::Entry>& entries);

    AmfInput& _input;
    AmfObjects _objects;
    std::vector<QString> _texts;
    std::deque<Class> _classes; // a deque: they must not move while their objects are read
    size_t _likelySize = 0;     // of the next record
};
