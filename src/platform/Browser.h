// Opens addresses outside of the game: a web address in the device's browser, another app's own address in that app.
//
//     openOutside(QUrl(Settings::instance().androidStorePage));
#pragma once

#include "base/Object.h"

#include <QUrl>

class Browser : public Object {
public:
    virtual bool open(const QUrl& address) = 0; // false: nothing on the device takes it
};

// Opens an address with the platform's browser. Refuses all but web pages, store pages and messages.
bool openOutside(const QUrl& address);
