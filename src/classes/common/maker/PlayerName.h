// How long the name of a player or a club may be, wherever one is typed.
//
//     if (checkNameWidth(_nameTxt->text()))
//         _onNext();
#pragma once

#include <QString>

// False where it is too wide, and the user is told so of this kind of name.
bool checkNameWidth(const QString& name, const QString& kind = "名前");
