// The full path of a file or folder in the checkout from which this program was built, such as "server/replies".
#pragma once

#include <QString>

QString sourcePath(const QString& path);
