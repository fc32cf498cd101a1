// Base64 in two forms: a text form in lines, for store receipts, and a byte form in one line, for the text cipher.
#pragma once

#include <QByteArray>
#include <QString>

class Base64 {
public:
    // The text form: one byte for each character, its low 8 bits. Decoding skips what is not in the alphabet.
    static QString Encode(const QString& str);
    static QString Decode(const QString& str);

    // The byte form. A group that ends in "=" need not be the last.
    static QString encodeByteArray(const QByteArray& data);
    static QByteArray decodeToByteArray(const QString& data);

    static QString StringReplaceAll(QString source, const QString& find, const QString& replacement);
};
