// A browser that only notes the last address that it was given.
#pragma once

#include "platform/Browser.h"

class RecordingBrowser : public Browser {
public:
    bool open(const QUrl& address) override
    {
        opened = address;
        return works;
    }

    QUrl opened;
    bool works = true;
};
