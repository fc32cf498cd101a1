#pragma once

#include <QStringDecoder>

// The text that these bytes hold, whole: QString::fromUtf8 takes a leading U+FEFF for a mark and drops it.
inline QString decodeUtf8(QByteArrayView bytes)
{
    using Flag = QStringDecoder::Flag;
    return QStringDecoder(QStringDecoder::Utf8, Flag::Stateless | Flag::ConvertInitialBom).decode(bytes);
}
