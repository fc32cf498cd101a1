// The user's friends. Nobody answers a request here: it stays open.
#include "server/Request.h"

#include <algorithm>

namespace {

constexpr int mostPriorityFriends = 3;
const QString namedFriend = "world/friends/list/iid={args/iid}";

void requestFriend(Request& request)
{
    if (request.has(namedFriend))
        throw Refusal{"すでにフレンドです。"};
    if (request.has("world/friends/requested/iid={args/iid}"))
        throw Refusal{"すでに友達申請しています。"};
    request.edit("world/friends/requested").append({{"iid", request.args["iid"].integer()}});
}

void cancelFriend(Request& request)
{
    if (!request.has(namedFriend))
        throw Refusal{"フレンドではありません。"};
    request.remove(namedFriend);
}

void choosePriorityFriends(Request& request)
{
    const Value& chosen = request.args["friends"];
    if (chosen.size() > mostPriorityFriends)
        throw Refusal{"優先フレンドは3人までです。"};
    for (const Value& one : request.read("user/friends")) {
        const QString uid = one["player"]["uid"].text();
        const bool isChosen = std::ranges::count(chosen.items(), uid, &Value::text) > 0;
        request.set("world/friends/list/iid=" + one["iid"].text() + "/is_priority", int(isChosen));
    }
}

const Command commands[] = {
    {"DOZID.writeFriendRequest", {"iid"}, requestFriend},
    {"DOZID.writeFriendCancel", {"iid"}, cancelFriend},
    {"DOZID.writeUserPriorityFriends", {"friends"}, choosePriorityFriends},
};

} // namespace
