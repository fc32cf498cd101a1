// The type markers at the beginning of AMF3 values.
#pragma once

#include <QtGlobal>

enum class Amf3Type : quint8 {
    Undefined,
    Null,
    False,
    True,
    Integer,
    Double,
    String,
    XmlDocument,
    Date,
    Array,
    Object,
    Xml,
    ByteArray,
    IntVector,
    UnsignedVector,
    DoubleVector,
    ObjectVector,
    Dictionary,
};
