// Drawing needs an application, but no display.
#pragma once

#include <QApplication>

inline void startQt()
{
    static int argc = 1;
    static char name[] = "bench";
    static char* argv[] = {name, nullptr};
    qputenv("QT_QPA_PLATFORM", "offscreen");
    if (!qApp)
        new QApplication(argc, argv); // never ended: at exit the database driver would be gone before it
}
