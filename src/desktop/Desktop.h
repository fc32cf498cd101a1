// Sets up the platform for a desktop computer.
#pragma once

class QDir;

void useDesktop();

// The folder for the data of a server, beside the folder of the local one: no server knows another's accounts.
QDir folderOfServer(const QDir& local, const QString& host);

// Creates the folder, or restricts an existing one to its owner: anyone who can read the account file can play as this
// user.
void closeToOthers(const QDir& folder);

// Uses the store of the local server, since a computer has none. Nothing in it costs money.
void useTrialStore();
