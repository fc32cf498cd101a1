// The club house: the club's introduction, transfers, and satellite contracts.
#include "server/writes/ClubSettings.h"
#include "server/writes/Patterns.h"

namespace {

constexpr int longestIntroduction = 80;
constexpr qint64 applicationSeconds = 12 * 60 * 60;

void changeIntroduction(Request& request)
{
    const QString message = request.args["msg"].text();
    if (message.size() > longestIntroduction)
        throw Refusal{"チーム紹介文が長すぎます。"};
    request.set("world/club/team/intro_msg", message);
}

Value otherClub(const Request& request)
{
    if (!request.has("user/rivals/tid={args/tid}"))
        throw Refusal{"このチームは選べません。"};
    return request.read("user/rivals/tid={args/tid}");
}

bool hasCaptain(const Value& club)
{
    return club["team"]["captain_iid"].integer() > 0;
}

// Nobody answers on the local server: an application expires.
void apply(Request& request)
{
    const qint64 now = steadyTime().toSecsSinceEpoch();
    if (now < request.read("world/partners/applied_until").integer())
        throw Refusal{"すでに移籍申請を出しています。"};
    request.set("world/partners/applied_until", now + applicationSeconds);
}

// All of the user's players change to the new club together.
void join(Request& request, const Value& club)
{
    request.useTicket("transfer");
    const Value oldKit = request.read("world/club/team/home");
    request.set("world/club", club);
    QStringList players{"world/players/main"};
    for (int i = 0; i < request.read("world/players/others").size(); ++i)
        players += QString("world/players/others/%1").arg(i);
    for (const QString& player : players) {
        request.set(player + "/tid", club["tid"]);
        request.set(player + "/team_name", club["name"]);
        dress(request, player, oldKit, club["team"]["home"]);
    }
    renewPatterns(request);
}

Value moveTeam(Request& request)
{
    const Value club = otherClub(request);
    if (hasCaptain(club))
        apply(request);
    else
        join(request, club);
    return {{"has_captain", int(hasCaptain(club))}};
}

void setSatellite(Request& request)
{
    const Value club = otherClub(request);
    const QString contracts = "world/partners/contracts";
    if (hasCaptain(club) || request.has(contracts + "/top={args/tid}")
        || request.has(contracts + "/satellite={args/tid}"))
        throw Refusal{"このチームとはサテライト契約を結べません。"};
    if (request.has(contracts + "/top={world/club/tid}"))
        throw Refusal{"すでにサテライトチームがあります。"};
    request.useTicket("satellite");
    const Value contract{{"top", request.read("world/club/tid")}, {"satellite", club["tid"]}};
    request.edit(contracts).append(contract);
}

void removeSatellite(Request& request)
{
    const QString contract = "world/partners/contracts/top={world/club/tid}";
    if (!request.has(contract) || request.read(contract + "/satellite").integer() != request.args["tid"].integer())
        throw Refusal{"このチームとはサテライト契約を結んでいません。"};
    request.spend("world/partners/release_tickets", 1, "チケットが足りません。");
    request.remove(contract);
}

const Command commands[] = {
    {"DOZID.writeChangeTeamIntroMessage", {"msg"}, changeIntroduction},
    {"DOZID.writeMoveTeam", {"tid"}, moveTeam},
    {"DOZID.writeSetSatelliteTeam", {"tid"}, setSatellite},
    {"DOZID.writeRemoveSatelliteTeam", {"tid"}, removeSatellite},
};

} // namespace
