// The text cipher that the client shares with the game server: Blowfish (ECB, PKCS#5) over UTF-8, written in Base64.
//
//     if (const std::optional<QString> text = crypt.encrypt(uid)) store->data.set("pass", *text);
//
// No text comes back when the cipher fails: without a usable key, or for a text that it did not write.
#pragma once

#include <QString>

#include <nettle/blowfish.h>

#include <optional>

class Crypt {
public:
    explicit Crypt(const QString& key = {}); // 8 to 56 bytes

    std::optional<QString> encrypt(const QString& txt) const;
    std::optional<QString> decrypt(const QString& txt) const;

private:
    blowfish_ctx _cipher;
    bool _hasKey;
};
