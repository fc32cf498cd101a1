// The way out of the game: a web address goes to the device's browser, another app's own address to that app.
//
//     openOutside(QUrl(Settings::instance().androidStorePage));
#pragma once

#include "base/Object.h"

#include <QUrl>

class Browser : public Object {
public:
    virtual bool open(const QUrl& address) = 0; // false: nothing on the device takes it
};

// Opens it with the platform's browser. What is neither a web page, a store's page nor a message is refused.
bool openOutside(const QUrl& address);
