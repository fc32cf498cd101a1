// The three inboxes of the notice board, and the answers to requests.
#include "server/writes/Presents.h"

namespace {

// Returns the inbox as it was before, so that the client can mark what was unread.
Value readInbox(Request& request, const QString& name)
{
    Value& inbox = request.edit("world/inboxes/" + name);
    const Value before = inbox;
    inbox.set("unread", 0);
    inbox.set("read_date", steadyTime().toString(timeForm));
    return before;
}

// Accepting a request gives its `present` and applies the club settings in its `club`.
void answerRequest(Request& request)
{
    const QString path = "world/inboxes/requests/list/ret_id={args/ret_id}";
    if (!request.has(path) || request.read(path + "/kind").text() != request.args["kind"].text())
        throw Refusal{"このリクエストは受付を終了しました。"};
    const Value answered = request.read(path);
    request.remove(path);
    if (!request.args["act"].truth())
        return;
    if (answered.contains("present"))
        give(request, answered["present"]);
    for (const auto& [setting, value] : answered["club"].entries())
        request.set("world/club/" + setting, value);
}

const Command commands[] = {
    {"DOZID.writeReadAdminNews", {}, [](Request& r) { return readInbox(r, "admin"); }},
    {"DOZID.writeReadUserNewsKai", {}, [](Request& r) { return readInbox(r, "user"); }},
    {"DOZID.writeReadRequestNewsGeneral", {}, [](Request& r) { return readInbox(r, "requests"); }},
    {"DOZID.writeRequestNewsGeneral", {"ret_id", "act", "kind"}, answerRequest},
};

} // namespace
