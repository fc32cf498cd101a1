// The real game without a window, with the clock in the hand of whoever uses it and a local server in the same process.
//
//     Game game;
//     game.tap("SoccerTitle.ruleBtn");
//     EXPECT_EQ(game.text("Rule1.contentTxt"), "…");
//     game.server.refuse("DOZID.readHelpAgreement", "メンテナンス中です。");
//
// A part is named by the names on the way to it, beginning anywhere: of parts, or of symbols. The topmost one is meant.
// What a person could not do (touch what is hidden or covered, read what is not there) throws.
#pragma once

#include "classes/main/SoccerMain.h"
#include "runtime/Runtime.h"
#include "server/DirectHttp.h"

#include <QTemporaryDir>

#include <functional>

class Game {
public:
    Game(); // comes up with the title
    ~Game();

    void logIn(); // as a user who has an account and knows the game; stands on the ground then

    void wait(Seconds time); // replies arrive meanwhile

    void tap(const QString& part); // and waits until a button has acted
    void tapAt(QPointF position);
    void drag(const QString& part, double dx, double dy) { dragFrom(pointOn(part), dx, dy); }
    void dragFrom(QPointF position, double dx, double dy);
    void type(const QString& field, const QString& text);

    bool shows(const QString& part) const;
    QString text(const QString& field) const;
    template <class T = Clip>
    T& part(const QString& path) const
    {
        if (T* const found = dynamic_cast<T*>(find(path)))
            return *found;
        throw std::runtime_error("not on the display: " + path.toStdString());
    }
    std::optional<QPointF> reachablePoint(const DisplayObject& object) const; // where a finger would put itself
    QImage picture(double scale = 1) { return runtime.picture(scale); }

    LocalServer server;

private:
    QTemporaryDir _storage;
    Ref<DirectHttp> _http;

public:
    Runtime runtime;
    Ref<SoccerMain> root;

private:
    void waitUntil(const std::function<bool()>& arrived); // throws when that takes too long
    DisplayObject* find(const QString& path) const;
    QPointF pointOn(const QString& part) const;
};
