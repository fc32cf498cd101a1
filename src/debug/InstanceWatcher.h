// Counts the live objects of each type, to find leaks.
//
//     trace(InstanceWatcher::instance().getWatchString());
//
// It counts the objects that are made while it samples. Sampling begins with its first use.
#pragma once

#include "base/Object.h"
#include "base/Single.h"

#include <QMap>
#include <QString>

#include <vector>

class InstanceWatcher : public Single<InstanceWatcher> {
public:
    InstanceWatcher() { startSampling(); }

    QString getWatchString(); // a line for each type: its name, ":" and the count
    int getObjectLength();

    void startSampling();
    void pauseSampling();
    void stopSampling(); // and forgets what was seen

private:
    void dropDead();

    std::vector<LifeRef> _seen;
};
