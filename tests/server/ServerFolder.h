// A temporary server folder with the given files.
#pragma once

#include <QDir>
#include <QTemporaryDir>

#include <gtest/gtest.h>

class ServerFolder {
public:
    ServerFolder(std::initializer_list<std::pair<const char*, const char*>> files)
    {
        for (const auto& [name, content] : files)
            write(name, content);
    }

    void write(const QString& name, const QByteArray& content) const
    {
        QDir(_folder.path()).mkpath(QFileInfo(name).path());
        QFile file(pathOf(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(content) >= 0);
    }

    QString pathOf(const QString& name) const { return _folder.filePath(name); }
    operator QDir() const { return QDir(_folder.path()); }

private:
    QTemporaryDir _folder;
};
