#include "platform/Folder.h"

#include "platform/Platform.h"
#include "platform/RemoveBackup.h"

#include <QDateTime>
#include <QThreadPool>
#include <QTimer>

void makeFolder(const QDir& folder)
{
    folder.mkpath(".");
    if (runsOnIos())
        RemoveBackup::getInstance().remove(QDir::toNativeSeparators(folder.absolutePath()).replace(" ", "%20"));
}

void deleteFolder(const QDir& folder, Handler<bool> done)
{
    const QString trash = folder.absolutePath() + ".deleted";
    QDir(trash).removeRecursively(); // left by a run that ended in the middle
    const bool gone = QDir().rename(folder.absolutePath(), trash);

    QThreadPool::globalInstance()->start([trash] { QDir(trash).removeRecursively(); });
    QTimer::singleShot(0, [=] { done(gone); });
}

QString setAside(const QString& file)
{
    const QString name = file + QDateTime::currentDateTime().toString("'.'yyyyMMdd-hhmmss-zzz");
    QFile::rename(file, name);
    return name;
}
