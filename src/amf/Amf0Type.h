// The type markers at the beginning of AMF0 values.
#pragma once

#include <QtGlobal>

enum class Amf0Type : quint8 {
    Number = 0,
    Boolean = 1,
    String = 2,
    Object = 3,
    Null = 5,
    Undefined = 6,
    Reference = 7,
    MixedArray = 8,
    ObjectEnd = 9,
    Array = 10,
    Date = 11,
    LongString = 12,
    Unsupported = 13,
    XmlDocument = 15,
    TypedObject = 16,
    Amf3 = 17, // an AMF3 value follows
};
