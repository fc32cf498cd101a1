// The options of the command line.
//
//     const Options options({argv, argv + argc}, server.situations());
//
// They are read before there is a display, so that a machine without one reports what is wrong, too.
#pragma once

#include <QStringList>

struct Options {
    // Throws a std::runtime_error that tells the user what is wrong.
    Options(const QStringList& arguments, const QStringList& situations);

    QString help;    // what to print instead of playing; usually ""
    QString address; // of the game server; "" for a local one
    QString host;    // a name for that server, fit for a folder
    QString situation;
    bool trial;
};
