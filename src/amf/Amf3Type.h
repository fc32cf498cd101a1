// The marks that open the values of AMF3.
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
