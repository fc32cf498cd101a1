// Reads every scene module, once in a run, and fills the session's table of scenes.
#pragma once

#include "runtime/Clock.h"

#include <QStringList>

class SceneLoading : public Object {
public:
    // Goes on where an earlier try has ended. Exactly one of the two runs, later.
    void start(Handler<> onComplete, Handler<> onFault);
    bool done() const { return _done; }

private:
    void loadSome();
    void load(const QString& key) const;

    Handler<> _onComplete;
    Handler<> _onFault;
    QStringList _keyAry; // what is still to be loaded
    bool _hasFamilies = false;
    bool _done = false;
};
