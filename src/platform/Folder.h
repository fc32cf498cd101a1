// Folders and files of the game's own data.
#pragma once

#include <QDir>

// Makes the folder, and those above it, and keeps it out of the device's backup.
void makeFolder(const QDir& folder);

// Deletes files of one folder. In the background they are gone from there when this returns, but take their room on the
// device a little longer. False when one of them stays.
enum class FileDeletion { AtOnce, InBackground };
bool deleteFiles(const QFileInfoList& files, FileDeletion deletion);

// Goes on, in the background, where a run was killed while it deleted files below `parent`.
void emptyTrash(const QDir& parent);

// Keeps a file that can't be used under a name with the time, so that another can begin in its place. Gives that name.
QString setAside(const QString& file);
