#include "base/Base64.h"

QString Base64::Encode(const QString& str)
{
    constexpr qsizetype lineLength = 76;

    QByteArray bytes(str.size(), Qt::Uninitialized);
    std::transform(str.begin(), str.end(), bytes.begin(), [](QChar character) { return char(character.unicode()); });
    const QByteArray text = bytes.toBase64();

    QString lines;
    lines.reserve(text.size() + text.size() / lineLength);
    for (qsizetype begin = 0; begin < text.size(); begin += lineLength) {
        const QByteArray line = text.mid(begin, lineLength);
        lines += QLatin1String(line);
        if (line.size() == lineLength)
            lines += '\n';
    }
    return lines;
}

QString Base64::Decode(const QString& str)
{
    return QString::fromLatin1(QByteArray::fromBase64(str.toLatin1()));
}

QString Base64::encodeByteArray(const QByteArray& data)
{
    return QString::fromLatin1(data.toBase64());
}

QByteArray Base64::decodeToByteArray(const QString& data)
{
    const QByteArray text = data.toLatin1();
    QByteArray bytes;
    for (qsizetype begin = 0; begin < text.size();) {
        const qsizetype padding = text.indexOf('=', begin);
        const qsizetype end = padding < 0 ? text.size() : (padding / 4 + 1) * 4;
        bytes += QByteArray::fromBase64(text.mid(begin, end - begin));
        begin = end;
    }
    return bytes;
}

QString Base64::StringReplaceAll(QString source, const QString& find, const QString& replacement)
{
    return source.replace(find, replacement);
}
