// The boards of the club, the players, the park and the all-star match; requests to the operators; and cheering.
#include "base/MatchProgress.h"
#include "server/Request.h"

#include <algorithm>

namespace {

constexpr int longestMessage = 1024;
constexpr int matesWhoCheer = 9;
constexpr int secondsBetweenCheers = 40;
constexpr double strengthAtHalfTime = 0.54;
constexpr double strengthOfCheer = 0.03;

QString dateBefore(int seconds)
{
    return steadyTime().addSecs(-seconds).toString(timeForm);
}

// A post or a cheer, with its writer.
Value signedBy(const Value& player, Value entry)
{
    for (const char* key :
        {"iid", "tid", "name", "position", "hair", "skin", "face", "shirt", "acc_head", "acc_face", "acc_paint"})
        entry.set(key, player[key]);
    return entry;
}

// The other users in a squad.
std::vector<Value> matesOf(const Request& request, const QString& squad)
{
    const Value own = request.read("user/players/*iid");
    std::vector<Value> mates;
    for (const Value& player : request.read(squad)) {
        if (!player["is_npc"].truth() && std::ranges::count(own, player["iid"]) == 0)
            mates.push_back(player);
    }
    return mates;
}

Value messageOf(const Request& request)
{
    const QString text = request.args["msg"].text();
    if (text.trimmed().isEmpty())
        throw Refusal{"コメントを入力してください。"};
    if (text.size() > longestMessage)
        throw Refusal{"コメントが長すぎます。"};
    return text;
}

void post(Request& request, const QString& board)
{
    const Value entry{{"nid", request.newId()}, {"date", dateBefore(0)}, {"msg", messageOf(request)}};
    const Value signedEntry = signedBy(request.read("world/players/main"), entry);
    request.edit("world/boards/" + board).append(signedEntry);
}

// The user's own posts on a board.
Value postsOn(const Request& request, const QString& board)
{
    const QString path = "world/boards/" + board;
    return request.has(path) ? request.read(path) : Value::list();
}

// The newest first. The dates of the cast's posts are relative to now.
Value inOrder(const Value& posts)
{
    std::vector<Value> all = posts.items();
    std::ranges::reverse(all); // for posts of the same second
    std::ranges::stable_sort(all, std::greater(), [](const Value& entry) { return entry["date"].text(); });
    return Value::list(all);
}

// The posts in a file of `boards/` name their writers by `iid`.
void appendCastPosts(const Request& request, const QString& file, Value& posts)
{
    const Value players = request.read("cast/clubs/*players");
    for (const Value& entry : request.read(file)) {
        const auto writer = std::ranges::find(players, entry["iid"], [](const Value& player) { return player["iid"]; });
        if (writer != players.end())
            posts.append(signedBy(*writer, entry));
    }
}

Value readTeamBoard(Request& request)
{
    request.set("world/boards/unread", 0);
    // The writers are the members with whom the club began: a post stays when the captain dismisses its writer.
    const std::vector<Value> mates = matesOf(request, "cast/clubs/tid={world/club/tid}/players");
    Value posts = postsOn(request, "team");
    for (const Value& entry : request.read("boards/team")) {
        const Value& writer = mates[size_t(entry["mate"].integer()) % mates.size()];
        const QString member = "world/club/players/iid=" + writer["iid"].text();
        posts.append(signedBy(request.has(member) ? request.read(member) : writer, entry));
    }
    return inOrder(posts);
}

Value postsWithCast(const Request& request, const QString& board)
{
    Value posts = postsOn(request, board);
    appendCastPosts(request, "boards/" + board, posts);
    return inOrder(posts);
}

Value readAllstarTeamBoard(Request& request)
{
    if (!request.read("allstar/sides/tid={args/tid}/is_stamem").truth())
        throw Refusal{"このチームのメンバーではありません。"};
    return postsWithCast(request, "allstar_team");
}

QString boardOf(qint64 iid)
{
    return QString("users/%1").arg(iid);
}

// The cast's visitors have written on every player's board, except on their own.
Value messagesTo(const Request& request, qint64 owner)
{
    Value visits = Value::list();
    appendCastPosts(request, "boards/visitors", visits);
    Value posts = postsOn(request, boardOf(owner));
    for (const Value& visit : visits) {
        if (visit["iid"].integer() != owner)
            posts.append(visit);
    }
    const Value deleted = request.read("world/boards/deleted");
    std::vector<Value> left = inOrder(posts).items();
    std::erase_if(left, [&](const Value& entry) { return deleted[entry["nid"].text()].integer() == owner; });
    return Value::list(left);
}

void deleteMessage(Request& request)
{
    const qint64 own = request.read("world/players/main/iid").integer();
    const qint64 nid = request.args["nid"].integer();
    const auto isMeant = [&](const Value& entry) { return entry["nid"].integer() == nid; };
    if (std::ranges::none_of(messagesTo(request, own), isMeant))
        throw Refusal{"このコメントは削除できません。"};
    request.set(QString("world/boards/deleted/%1").arg(nid), own);
}

void requestOfOperators(Request& request)
{
    const Value entry{{"date", dateBefore(0)}, {"msg", request.args["msg"].text()}};
    request.edit("world/boards/requests").append(entry);
}

// Some team mates have cheered in the last minutes. The user counts once, however often they cheer.
Value cheerAt(const Request& request, const QString& schedule, const QString& squad, const QString& stamem)
{
    if (progressOf(request.read(schedule)) != MatchProgress::HalfTime)
        throw Refusal{"応援できるのはハーフタイムの間だけです。"};
    const std::vector<Value> mates = matesOf(request, squad);
    const int count = std::min(matesWhoCheer, int(mates.size()));
    Value players = Value::list();
    for (int i = 0; i < count; ++i)
        players.append(signedBy(mates[size_t(i)], {{"date", dateBefore((count - i) * secondsBetweenCheers)}}));
    players.append(signedBy(request.read("world/players/main"), {{"date", dateBefore(0)}}));

    Value stamems = Value::list();
    for (const Value& player : request.read(stamem))
        stamems.append({{"iid", player["iid"]}, {"strength", strengthAtHalfTime + strengthOfCheer * players.size()}});
    return {{"players", players}, {"stamems", stamems}};
}

const Command commands[] = {
    {"DOZID.writeReadTeamBoard", {}, readTeamBoard},
    {"DOZID.writeAddTeamBoard", {"msg"}, [](Request& r) { post(r, "team"); }},
    {"DOZID.readUserBoard", {"iid"}, [](Request& r) { return messagesTo(r, r.args["iid"].integer()); }},
    {"DOZID.writeUserBoardAdd", {"iid", "msg"}, [](Request& r) { post(r, boardOf(r.args["iid"].integer())); }},
    {"DOZID.writeUserBoardDelete", {"nid"}, deleteMessage},
    {"DOZID.readUserCommunityMsg", {}, [](Request& r) { return postsWithCast(r, "park"); }},
    {"DOZID.writeUserCommunityMsg", {"msg"}, [](Request& r) { post(r, "park"); }},
    {"DOZID.readAllstarCheerBoard", {}, [](Request& r) { return postsWithCast(r, "allstar_cheer"); }},
    {"DOZID.writeAddAllstarCheerBoard", {"msg"}, [](Request& r) { post(r, "allstar_cheer"); }},
    {"DOZID.readAllstarTeamBoard", {"tid"}, readAllstarTeamBoard},
    {"DOZID.writeAddAllstarTeamBoard", {"msg"}, [](Request& r) { post(r, "allstar_team"); }},
    {"DOZID.writeAllstarYell", {},
        [](Request& r) { return cheerAt(r, "allstar/schedule", "allstar/dragon/players", "allstar/dragon/stamem"); }},
    {"DOZID.writeAdminBoardAdd", {"msg"}, requestOfOperators},
    {"DOZID.writeGalaxyYell", {},
        [](Request& r) { return cheerAt(r, "readGroundInfo/galaxy", "user/squad", "user/stamem"); }},
    {"DOZID.writeChampionsCupYell", {},
        [](Request& r) { return cheerAt(r, "readGroundInfo/champions", "user/squad", "user/stamem"); }},
};

} // namespace
