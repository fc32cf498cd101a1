#include "desktop/Desktop.h"

#include "base/SourcePath.h"
#include "desktop/LocalStore.h"
#include "desktop/QtHttp.h"
#include "desktop/SdlAudio.h"
#include "platform/Platform.h"

#include <QApplication>
#include <QDateTime>
#include <QDesktopServices>
#include <QDirIterator>
#include <QMessageBox>
#include <QPushButton>
#include <QScreen>
#include <QStandardPaths>
#include <QSysInfo>

namespace {

class DesktopBrowser : public Browser {
public:
    // Opens web pages only: the other addresses lead to apps that a computer does not have.
    bool open(const QUrl& address) override
    {
        return address.scheme().startsWith("http") && QDesktopServices::openUrl(address);
    }
};

class TrialSheet : public PurchaseSheet {
public:
    void ask(const QString&, Handler<const QString&> onAnswer) override
    {
        auto* const box = new QMessageBox(QApplication::activeWindow());
        box->setAttribute(Qt::WA_DeleteOnClose);
        box->setWindowTitle("お試しストア");
        box->setText("この商品を購入しますか？\n料金はかかりません。");
        const QAbstractButton* const buy = box->addButton("購入する", QMessageBox::AcceptRole);
        const QAbstractButton* const fail = box->addButton("失敗させる", QMessageBox::ActionRole);
        box->addButton("やめる", QMessageBox::RejectRole);
        QObject::connect(box, &QMessageBox::finished, box, [=] {
            const QAbstractButton* const clicked = box->clickedButton();
            onAnswer(clicked == buy ? "bought" : (clicked == fail ? "failed" : "cancelled"));
        });
        box->open();
    }
};

// The time of the newest drawing or sound of the game and its local server, so that nobody has to raise a release
// number.
QString releaseOf(const Platform& platform)
{
    QDateTime newest;
    for (const QString& folder : {platform.package.path(), sourcePath("server/data")}) {
        for (QDirIterator files(folder, QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
            files.next();
            newest = std::max(newest, files.fileInfo().lastModified());
        }
    }
    return QString::number(newest.toMSecsSinceEpoch());
}

} // namespace

void useDesktop()
{
    Platform& platform = Platform::instance();
    platform.system = QSysInfo::prettyProductName();
    platform.storage = QDir(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    const QDir installed(QCoreApplication::applicationDirPath() + "/modules");
    platform.package = installed.exists() ? installed : QDir(sourcePath("modules"));
    platform.release = releaseOf(platform);
    const QScreen* const screen = QGuiApplication::primaryScreen();
    platform.screen = screen->size() * screen->devicePixelRatio();
    platform.http = make<QtHttp>();
    platform.audio = make<SdlAudio>();
    platform.browser = make<DesktopBrowser>();
}

QDir folderOfServer(const QDir& local, const QString& host)
{
    const QDir folder(local.path() + '-' + host);
    // Older versions stored the accounts of all servers in the folder of the local one. If that holds no local world,
    // its account belongs to a server.
    if (!folder.exists() && local.entryList({"world.json", "world.json.open"}, QDir::Files).isEmpty())
        QDir().rename(local.path(), folder.path());
    return folder;
}

void closeToOthers(const QDir& folder)
{
    folder.mkpath(".");
    QFile::setPermissions(folder.path(), QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
}

void useTrialStore()
{
    useLocalStore(make<TrialSheet>());
}
