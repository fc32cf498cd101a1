// Web pages laid over the stage, as an Android device shows them.
//
//     _page = webView->show(address, QRectF(483, 13, 640, 100), {this, openOutside});
#pragma once

#include "base/Handler.h"

#include <QRectF>
#include <QUrl>

// A page on the display. Dropping it removes it.
class WebPage : public Object {};

class WebView : public Object {
public:
    // `area` is in units of the stage. When the user follows a link, the page stays and `onLink` gets the address.
    [[nodiscard]] virtual Ref<WebPage> show(const QUrl& address, const QRectF& area, Handler<const QUrl&> onLink) = 0;
};
