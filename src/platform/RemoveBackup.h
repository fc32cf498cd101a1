// Keeps a folder out of an iPhone's backup.
#pragma once

#include "platform/NativeExtension.h"

class RemoveBackup {
public:
    static RemoveBackup& getInstance()
    {
        static RemoveBackup instance;
        return instance;
    }

    // Takes the folder's native path with its blanks written "%20". False when the folder stays in the backup.
    bool remove(const QString& path) { return callExtension("qn.ane.RemoveBackup", "Remove", {path}).truth(); }

private:
    RemoveBackup() = default;
};
