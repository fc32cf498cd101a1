#include "platform/Desktop.h"

#include "platform/LocalStores.h"
#include "platform/Platform.h"
#include "platform/QtHttp.h"
#include "platform/SdlAudio.h"

#include <QCoreApplication>
#include <QDesktopServices>
#include <QStandardPaths>
#include <QSysInfo>

namespace {

class DesktopBrowser : public Browser {
public:
    bool open(const QUrl& address) override { return QDesktopServices::openUrl(address); }
};

} // namespace

void useDesktop()
{
    Platform& platform = Platform::instance();
    platform.system = QSysInfo::prettyProductName();
    platform.storage = QDir(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    const QDir installed(QCoreApplication::applicationDirPath() + QStringLiteral("/modules"));
    platform.package = installed.exists() ? installed : QDir(QStringLiteral(SOURCE_FOLDER "/modules"));
    platform.http = make<QtHttp>();
    platform.audio = make<SdlAudio>();
    platform.browser = make<DesktopBrowser>();
    useLocalStores();
}
