// Reads an AMF0 value, and the AMF3 values inside it.
#pragma once

#include "amf/Amf3Reader.h"

class Amf0Reader {
public:
    explicit Amf0Reader(AmfInput& input) : _input(input), _objects(_nesting), _amf3(input, _nesting) {}

    Value read();

private:
    Value readDate();
    Value readArray();
    Value readMixedArray();
    std::vector<Value::Entry> readEntries();

    AmfInput& _input;
    AmfNesting _nesting;
    AmfObjects _objects;
    Amf3Reader _amf3;
};
