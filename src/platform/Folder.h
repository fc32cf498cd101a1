// Folders and files of the game's own data.
#pragma once

#include <QDir>

// Makes the folder, and those above it, and keeps it out of the device's backup.
void makeFolder(const QDir& folder);

// Deletes files of one folder. Returns false if one of them stays. When deleted in the background, the files have left
// the folder when this returns, but use space on the device a little longer.
enum class FileDeletion { AtOnce, InBackground };
bool deleteFiles(const QFileInfoList& files, FileDeletion deletion);

// Finishes, in the background, a deletion below `parent` that was cut short because the program was killed.
void emptyTrash(const QDir& parent);

// Renames a file that can't be used, so that a new one can take its place. Returns the new name, which contains the
// time.
QString setAside(const QString& file);
