// Fixture for tests of families, which several scenes show: their drawings are loaded, and the stage is empty.
#pragma once

#include "tests/harness/StageTest.h"

class FamilyTest : public StageTest {
protected:
    FamilyTest()
    {
        for (const char* module : {"Common", "Families"})
            runtime.library.load(QDir(platform.package.filePath(module)));
    }

    static QString text(const Clip* clip, const QString& field) { return clip->part<TextField>(field).text(); }

    // Returns the name of the symbol in a holder, "" for none.
    static QString symbolIn(const Clip* clip, const QString& holder)
    {
        const Clip* const picture = dynamic_cast<const Clip*>(clip->part(holder).childAt(0));
        return picture ? picture->symbol()->name : QString();
    }
};
