// Loads every scene module, once in a run, and fills the session's table of scenes.
#pragma once

#include "config/SocialConfig.h"
#include "runtime/Clock.h"

class SceneLoading : public Object {
public:
    // Continues where an earlier try has stopped. Exactly one of the handlers runs, and not before this returns.
    void start(Handler<> onComplete, Handler<> onFault);
    bool done() const { return _modules.isEmpty(); }

private:
    void loadSome();
    static void load(const QString& module);

    Handler<> _onComplete;
    Handler<> _onFault;
    // The modules still to be loaded; first comes the one that several scenes share.
    QStringList _modules = QStringList{"Families"} + SocialConfig::instance().pathAry.values();
};
