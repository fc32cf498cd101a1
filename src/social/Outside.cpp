#include "social/Outside.h"

#include "platform/Browser.h"
#include "social/Screen.h"

bool openOrTell(const QUrl& address)
{
    const bool opens = openOutside(address);
    if (!opens)
        tell(nothingOpensIt);
    return opens;
}
