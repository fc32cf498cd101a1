// Where a file of the checkout lies from which this program was built: "server/replies".
#pragma once

#include <QString>

QString sourcePath(const QString& path);
