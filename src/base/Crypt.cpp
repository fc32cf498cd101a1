#include "base/Crypt.h"

#include "base/Base64.h"
#include "base/Trace.h"
#include "base/Utf8.h"

namespace {

uint8_t* octets(QByteArray& bytes)
{
    return reinterpret_cast<uint8_t*>(bytes.data());
}

std::nullopt_t fail(const char* reason)
{
    trace(QString("Text cipher: ") + reason);
    return std::nullopt;
}

} // namespace

Crypt::Crypt(const QString& key)
{
    const QByteArray bytes = key.toUtf8();
    _hasKey = bytes.size() >= BLOWFISH_MIN_KEY_SIZE && bytes.size() <= BLOWFISH_MAX_KEY_SIZE;
    if (_hasKey) // a key that the library calls weak works too, and the server uses the same one
        blowfish_set_key(&_cipher, size_t(bytes.size()), reinterpret_cast<const uint8_t*>(bytes.constData()));
}

std::optional<QString> Crypt::encrypt(const QString& txt) const
{
    if (!_hasKey)
        return fail("no usable key");

    QByteArray bytes = txt.toUtf8();
    const qsizetype padding = BLOWFISH_BLOCK_SIZE - bytes.size() % BLOWFISH_BLOCK_SIZE;
    bytes.append(padding, char(padding));
    blowfish_encrypt(&_cipher, size_t(bytes.size()), octets(bytes), octets(bytes));
    return Base64::encodeByteArray(bytes);
}

std::optional<QString> Crypt::decrypt(const QString& txt) const
{
    if (!_hasKey)
        return fail("no usable key");

    QByteArray bytes = Base64::decodeToByteArray(txt);
    if (bytes.isEmpty() || bytes.size() % BLOWFISH_BLOCK_SIZE != 0)
        return fail("not a whole number of blocks");
    blowfish_decrypt(&_cipher, size_t(bytes.size()), octets(bytes), octets(bytes));

    const qsizetype padding = bytes.back();
    if (padding < 1 || padding > BLOWFISH_BLOCK_SIZE || !bytes.endsWith(QByteArray(padding, char(padding))))
        return fail("wrong padding");
    bytes.chop(padding);
    return decodeUtf8(bytes);
}
