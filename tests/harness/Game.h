// Runs the real game without a window, with a local server in the same process. Time passes only when the caller waits.
//
//     Game game;
//     game.tap("SoccerTitle.ruleBtn");
//     EXPECT_EQ(game.text("Rule1.contentTxt"), "…");
//     game.server.refuse("DOZID.readHelpAgreement", "メンテナンス中です。");
//
// A part's path consists of names of parts or symbols, outermost first; it may leave some out. If several parts match,
// the topmost one is meant. A call throws for what no user could do: touch a hidden or covered part, or read a missing
// one.
#pragma once

#include "classes/main/SoccerMain.h"
#include "runtime/Runtime.h"
#include "tests/harness/Line.h"

#include <QTemporaryDir>

#include <functional>
#include <optional>

// Thrown when a step can't be taken, or the server lacks what it needs.
class StepError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

class Game {
public:
    enum class User { New, Beginner, Known }; // without an account; with one, before the tutorial; and after it

    explicit Game(const QString& device = {}); // starts at the title, on a new device or a copy of usedDevice()
    ~Game();

    static QString usedDevice(); // with a login's sounds and pictures, to save time. Call it while no game runs.
    static void forgetModules(); // clears the cache of modules that all games of a process share

    void logIn();              // as a user who has an account and knows the game; ends at the home scene
    void restart();            // ends the program and starts it again, at the title
    void restartAs(User user); // the same, with this user stored on the device
    void startOver();          // returns to the title with a new user and a new server; the program goes on

    void wait(Seconds time); // replies arrive meanwhile
    bool waitFor(const std::function<bool()>& arrived, Seconds longest);
    void settle(Seconds rest = 0.6s); // until nothing has been loading for `rest`; gives up after some seconds
    void stayAway(Seconds time);      // in another app

    void tap(const QString& part); // and waits until a button has acted
    void tapAt(QPointF position);
    void drag(const QString& part, double dx, double dy) { dragFrom(pointOn(part), dx, dy); }
    void dragFrom(QPointF position, double dx, double dy);
    void type(const QString& field, const QString& text);

    bool shows(const QString& part) const;
    bool reaches(const QString& part) const; // whether a finger can touch it
    QString text(const QString& field) const;
    template <class T = Clip>
    T& part(const QString& path) const
    {
        if (T* const found = dynamic_cast<T*>(find(path)))
            return *found;
        throw StepError("not on the display: " + path.toStdString());
    }
    std::optional<QPointF> reachablePoint(const DisplayObject& object) const; // where a finger can touch it
    QPointF pointOn(const QString& part) const;
    QImage picture(double scale = 1) { return runtime.picture(scale); }

    std::function<void()> onFrame = [] {}; // called after each frame

private:
    std::optional<LocalServer> _server{std::in_place}; // startOver() replaces it in place
    QTemporaryDir _storage;

public:
    LocalServer& server = *_server;
    const Ref<Line> line = make<Line>(server);
    Runtime runtime;
    Ref<SoccerMain> root;

private:
    void launch();
    void storeUser(User user);
    void waitUntil(const std::function<bool()>& arrived); // throws when that takes too long
    DisplayObject* find(const QString& path) const;
};
