// Reads every scene module, once in a run, and fills the session's table of scenes.
#pragma once

#include "config/SocialConfig.h"
#include "runtime/Clock.h"

class SceneLoading : public Object {
public:
    // Goes on where an earlier try has ended. Exactly one of the two runs, later.
    void start(Handler<> onComplete, Handler<> onFault);
    bool done() const { return _modules.isEmpty(); }

private:
    void loadSome();
    static void load(const QString& module);

    Handler<> _onComplete;
    Handler<> _onFault;
    // What is still to be loaded, beginning with what several scenes show.
    QStringList _modules = QStringList{"Families"} + SocialConfig::instance().pathAry.values();
};
