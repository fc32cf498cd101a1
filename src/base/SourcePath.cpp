#include "base/SourcePath.h"

// Only this file depends on the folder. All others compile to the same in every checkout and share the compiler cache.
QString sourcePath(const QString& path)
{
    return SOURCE_FOLDER "/" + path;
}
