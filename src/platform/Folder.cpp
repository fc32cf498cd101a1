#include "platform/Folder.h"

#include "platform/Platform.h"
#include "platform/RemoveBackup.h"

#include <QDateTime>
#include <QThreadPool>

namespace {

const QString trashEnd = ".deleted";

void deleteInBackground(const QString& folder)
{
    QThreadPool::globalInstance()->start([folder] { QDir(folder).removeRecursively(); });
}

} // namespace

void makeFolder(const QDir& folder)
{
    folder.mkpath(".");
    if (runsOnIos())
        RemoveBackup::getInstance().remove(QDir::toNativeSeparators(folder.absolutePath()).replace(" ", "%20"));
}

bool deleteFiles(const QFileInfoList& files, FileDeletion deletion)
{
    if (files.isEmpty())
        return true;
    const QString now = QString::number(QDateTime::currentMSecsSinceEpoch());
    const QDir trash(files.front().absolutePath() + '.' + now + trashEnd);
    const bool moves = deletion == FileDeletion::InBackground && trash.mkpath(".");
    bool gone = true;
    for (const QFileInfo& file : files) {
        const QString path = file.filePath();
        gone &= moves ? QFile::rename(path, trash.filePath(file.fileName())) : QFile::remove(path);
    }
    if (moves)
        deleteInBackground(trash.path());
    return gone;
}

void emptyTrash(const QDir& parent)
{
    for (const QFileInfo& trash : parent.entryInfoList({'*' + trashEnd}, QDir::Dirs))
        deleteInBackground(trash.filePath());
}

QString setAside(const QString& file)
{
    const QString name = file + QDateTime::currentDateTime().toString("'.'yyyyMMdd-hhmmss-zzz");
    QFile::rename(file, name);
    return name;
}
