// Shows pictures of the shared library by names built in code (docs/scene-modules.md lists their families).
//
//     showLibraryPicture(_flagBox, head["country"].text());
//     showLibraryPicture(_iconBox, "status_" + key, {84, 27});
//     showPosition(_posBox, player["position"].integer());
//
// The picture replaces everything in the holder. An unknown name leaves the holder empty.
#pragma once

#include <QSizeF>
#include <QString>

class Container;

void showLibraryPicture(Container* holder, const QString& name, QSizeF size = {}); // no size: as it is drawn

void showPosition(Container* holder, qint64 position); // 52 x 33
void showRank(Container* holder, qint64 rank);         // a place in a table, 1 to 20
