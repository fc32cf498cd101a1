// A browser that only notes the addresses that it was given.
#pragma once

#include "platform/Browser.h"

class RecordingBrowser : public Browser {
public:
    bool open(const QUrl& address) override
    {
        opened.append(QString::fromLatin1(address.toEncoded()));
        return works;
    }

    QStringList opened;
    bool works = true;
};
