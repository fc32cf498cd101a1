// How long a player's name may be, wherever one is typed.
//
//     if (checkNameWidth(_nameTxt->text()))
//         _onNext();
#pragma once

#include <QString>

bool checkNameWidth(const QString& name); // false, and the user is told, where it is too wide
