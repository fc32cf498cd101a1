// Checks the length of a typed name of a player or a club.
//
//     if (checkNameWidth(_nameTxt->text()))
//         _onNext();
#pragma once

#include <QString>

// Returns false if the name is too wide, and tells the user so. The message begins with `kind`.
bool checkNameWidth(const QString& name, const QString& kind = "名前");
