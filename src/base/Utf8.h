#pragma once

#include <QStringDecoder>

// Decodes UTF-8, and keeps a leading U+FEFF: QString::fromUtf8 drops it as a byte order mark.
inline QString decodeUtf8(QByteArrayView bytes)
{
    using Flag = QStringDecoder::Flag;
    return QStringDecoder(QStringDecoder::Utf8, Flag::Stateless | Flag::ConvertInitialBom).decode(bytes);
}
