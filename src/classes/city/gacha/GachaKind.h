// The seven gachas, and everything in which they differ.
#pragma once

#include <QString>

#include <array>

struct GachaKind {
    enum Look { Skill = 1, Normal, Premium, Avility, Material }; // the frames of CityGachaBody

    struct Pull {
        QString command;
        QString costKey = {}; // the info's key for its cost in QN$; empty if it takes tickets
    };

    struct Machine {
        Look look;
        QString ticket; // a picture of the shared library
        QString ticketName;
        QString title;
        QString line; // the attendant's words about it
        QString infoCommand;
        QString listCommand = {}; // reads what it can give; empty if it has no list
    };

    QString button; // of the menu
    Machine machine;
    QString balanceKey; // in the info's `player`
    Pull one;
    Pull ten;

    bool takesMoney() const { return !one.costKey.isEmpty(); }
};

extern const std::array<GachaKind, 7> gachaKinds;
