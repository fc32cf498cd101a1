// Writes the AMF3 values of one message. Repeated texts, lists, records and byte arrays become references.
#pragma once

#include "amf/Amf3Type.h"
#include "amf/AmfNesting.h"
#include "base/Value.h"

#include <QHash>

class Amf3Writer {
public:
    Amf3Writer(QByteArray& output, AmfNesting& nesting) : _output(output), _nesting(nesting) {}

    void write(const Value& value); // the value must outlive the writer

private:
    void writeType(Amf3Type type) { _output.append(char(type)); }
    void writeUnsigned(quint32 number);
    void writeHead(qsizetype size); // of a new text or object
    void writeInteger(qint64 integer);
    void writeDouble(double number);
    void writeText(const QString& text);
    void writeObject(const Value& value);
    void writeNewObject(const Value& value);

    QByteArray& _output;
    AmfNesting& _nesting;
    QHash<QStringView, quint32> _texts;
    QHash<std::pair<const void*, qsizetype>, quint32> _objects;
    std::vector<int> _levels; // the number of levels in each object
};
