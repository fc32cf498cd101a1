// Connects a game to its local server. It records the calls, and can delay replies, change them or make them fail.
//
//     game.line->fail("DOZID.readGroundInfo", "silence");
//     game.line->change("DOZID.readGroundInfo", [](Value& payload) { payload.edit("player").set("money", 0); });
#pragma once

#include "server/DirectHttp.h"

#include <QSet>
#include <QStringList>

#include <ctime>

class Line : public Http {
public:
    using Change = std::function<void(Value& payload)>;

    static QStringList failures(); // the ways in which a call can go wrong, by name

    explicit Line(LocalServer& server) : _server(server), _direct(make<DirectHttp>(server)) {}

    Ref<HttpRequest> get(const QUrl& address, Done done) override;
    Ref<HttpRequest> post(
        const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done) override;

    void runFrame(); // hands out the answers that are due
    bool isQuiet() const { return !_asked; }

    // `command` may be LocalServer::everyCommand. `way` is one of failures(), "rubbish", "lost" or a status.
    void fail(const QString& command, const QString& way);
    void recover();
    void change(const QString& command, Change change) { _changes.push_back({command, std::move(change)}); }
    void reset(); // ends all changes and clears the records

    bool sparesWarmUp = false;   // a login's reply names no players: fetching their pictures is most of its cost
    bool lengthensTexts = false; // a text may be too long for its box
    int slowness = 0;            // frames between two deliveries
    int firstMinute = 0;         // matches are shown from this minute on
    QStringList commands;        // all calls, in their order
    QStringList lacks;           // replies and files that the server was asked for and does not have
    std::clock_t serverTime = 0; // processor time that the server's side has taken

private:
    using Changes = std::vector<std::pair<QString, Change>>;

    HttpAnswer changed(const QString& command, HttpAnswer answer);

    LocalServer& _server;
    const Ref<DirectHttp> _direct;
    Changes _changes;
    Changes _spoilers; // changes that are failures
    QSet<QString> _faulting;
    bool _asked = false; // since the last delivery
    int _waited = 0;     // frames
};
