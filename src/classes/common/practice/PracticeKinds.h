// The five types of practice, and the 25 kinds of status that they train. Several kinds raise the same status.
//
//     for (const PracticeType& type : practiceTypes()) {
//         if (isReleased(type, reply))
//             showIcons(kindsOf(type, reply)); // "stk_power", "stk_speed", …
//     }
//     status[kindName("std_danger")]; // "heading_sense"
#pragma once

#include "base/Value.h"

#include <QStringList>

#include <array>

struct PracticeType {
    QString id;           // "balance", "basic", "offense", "defense", "mental"
    QString number;       // "00" to "04": ends the names of the type's symbols
    QString coachCountry; // a flag of the shared library
    QStringList fieldKinds;
    QStringList keeperKinds;

    QString coachPicture() const { return "/trainer_chara_" + id + ".png"; } // in the package's folder "coach"
};

const std::array<PracticeType, 5>& practiceTypes();    // in the order in which they are offered
const PracticeType& practiceTypeOf(const QString& id); // an unknown one counts as the first

// Both take a reply with `release`, `balance_list` and `player`.
bool isReleased(const PracticeType& type, const Value& reply);
QStringList kindsOf(const PracticeType& type, const Value& reply);

QStringList kindsIn(const Value& list); // without unknown ones
QString kindName(const QString& kind);  // the key of the status that it raises; "" for an unknown kind
bool isStatusKind(const QString& kind);
