// The system's own sheet for posting to a social service, as an iPhone has it.
#pragma once

#include "base/Handler.h"

#include <QImage>
#include <QString>

class ShareSheet : public Object {
public:
    enum class Service { Twitter, Facebook };

    // An empty link or picture is left out. `onClose` is called once, however the sheet ends: true when it has posted.
    virtual void open(
        Service service, const QString& text, const QString& link, const QImage& picture, Handler<bool> onClose)
        = 0;
};
