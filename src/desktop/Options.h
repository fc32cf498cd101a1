// What the command line asks for.
//
//     const Options options({argv, argv + argc}, server.situations());
//
// It needs no display, so that also a machine without one can say what is wrong.
#pragma once

#include <QStringList>

struct Options {
    // Throws a std::runtime_error that tells the user what is wrong.
    Options(const QStringList& arguments, const QStringList& situations);

    QString help;    // what to print in place of playing; mostly ""
    QString address; // of the game server; "" for a local one
    QString host;    // a name for that server, fit for a folder
    QString situation;
    bool trial;
};
