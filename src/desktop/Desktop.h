// Fills the platform with what a desktop computer gives.
#pragma once

class QDir;

void useDesktop();

// What this computer keeps of a server lies beside the local one's folder: no server knows another's accounts.
QDir folderOfServer(const QDir& local, const QString& host);

// Makes the folder, or closes one that is there: whoever can read the account's file can play as this user.
void closeToOthers(const QDir& folder);

// A computer has no store. The local server has one, in which nothing costs money.
void useTrialStore();
