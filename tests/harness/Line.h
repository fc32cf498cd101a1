// The line between a game and its local server. It notes what travels, and it can be slow or change replies on their
// way.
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

    // Of a command, or of LocalServer::everyCommand. `way` is one of failures(), "rubbish" or a status.
    void fail(const QString& command, const QString& way);
    void recover();
    void change(const QString& command, Change change) { _changes.push_back({command, std::move(change)}); }
    void reset(); // as a new one

    bool sparesWarmUp = false;   // a login names no players whose pictures are to be fetched: most of what it costs
    bool lengthensTexts = false; // they may be too long for their frames
    int slowness = 0;            // frames between two deliveries
    int firstMinute = 0;         // of the matches that are watched; what comes before is left out
    QStringList commands;        // all that were called, in their order
    QStringList lacks;           // replies and files that the server was asked for and does not have
    std::clock_t serverTime = 0; // what the server's side has taken of the processor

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
