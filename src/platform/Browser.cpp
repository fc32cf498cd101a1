#include "platform/Browser.h"

#include "platform/Platform.h"

#include <QStringList>

bool openOutside(const QUrl& address)
{
    // An address may come from an advertisement: none may open a file or start a program.
    static const QStringList schemes{"https", "http", "market", "itms-apps", "line"};
    const Ref<Browser> browser = Platform::instance().browser;
    return browser && schemes.contains(address.scheme()) && browser->open(address);
}
