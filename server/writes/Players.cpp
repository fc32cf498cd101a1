// Creating the user's players, and choosing the main one.
#include "server/writes/Players.h"

#include "base/Position.h"
#include "qn/util/TextWidth.h"
#include "server/writes/Accounts.h"

namespace {

constexpr int widestName = 16;

const QStringList partKeys{"hair", "skin", "face", "shirt", "pants", "socks", "spike"};
const QStringList playerArgs = partKeys + QStringList{"name", "position", "is_man"};

Value chosenPart(const Request& request, const QString& key)
{
    const QString hairList = request.args["is_man"].truth() ? "hair_man" : "hair_woman";
    const QString list = "readEntryFashion/" + (key == "hair" ? hairList : key);
    Value part = request.read(list + "/bid={args/" + key + '}');
    part.set("path", request.read(list + "/path"));
    return part;
}

Value makePlayer(Request& request, const Value& club)
{
    const QString name = playerName(request);
    const qint64 position = request.args["position"].integer();
    if (position < 0 || position > goalkeeperPosition)
        throw ServerFault(QString("%1 is no position").arg(position));

    Value player = request.read("user/newcomer");
    for (const QString& key : partKeys)
        player.set(key, chosenPart(request, key));
    player.set("iid", request.newId());
    player.set("name", name);
    player.set("position", position);
    player.set("is_man", int(request.args["is_man"].truth()));
    player.set("tid", club["tid"]);
    player.set("team_name", club["name"]);
    return player;
}

Value createFirstPlayer(Request& request)
{
    Value player = makePlayer(request, request.read("cast/clubs/tid={args/tid}"));
    player.set("uid", QString::number(request.newId()));
    player.set("msg", "");
    request.set("world/players", {{"main", player}, {"others", Value::list()}});
    request.set("world/pool/votes", Value::record());
    return {{"uid", request.account()}};
}

Value createPlayer(Request& request)
{
    openAccount(request);
    return createFirstPlayer(request);
}

Value createAccount(Request& request)
{
    openAccount(request, request.args["uid"].text());
    return createFirstPlayer(request);
}

void createSubPlayer(Request& request)
{
    request.useTicket("sub_player");
    Value player = makePlayer(request, request.read("world/club"));
    player.set("uid", request.read("world/players/main/uid"));
    request.edit("world/players/others").append(player);
}

void changeMainPlayer(Request& request)
{
    const Value main = request.read("world/players/main");
    if (main["iid"].text() == request.args["iid"].text())
        return;
    const QString chosen = "world/players/others/iid={args/iid}";
    if (!request.has(chosen))
        throw Refusal{"この選手には変更できません。"};
    request.set("world/players/main", std::exchange(request.edit(chosen), main));
}

const Command commands[] = {
    {"DOZID.writeCreatePlayer", playerArgs + QStringList{"tid"}, createPlayer, Command::Session::None},
    {"DOZID.writeCreateAccount", playerArgs + QStringList{"tid", "uid"}, createAccount, Command::Session::None},
    {"DOZID.writeCreateSubPlayer", playerArgs, createSubPlayer},
    {"DOZID.writeChangeMainPlayer", {"iid"}, changeMainPlayer},
};

} // namespace

QString playerName(const Request& request)
{
    const QString name = request.args["name"].text();
    if (name.trimmed().isEmpty() || getStringNumber(name) > widestName)
        throw Refusal{"この名前は使えません。"};
    return name;
}
