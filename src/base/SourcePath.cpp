#include "base/SourcePath.h"

// The only file that knows the folder: all others compile to the same in every checkout, and share the cache.
QString sourcePath(const QString& path)
{
    return SOURCE_FOLDER "/" + path;
}
