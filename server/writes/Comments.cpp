// The comments that the user writes while watching a match.
#include "server/Request.h"

namespace {

void writeMovieComment(Request& request)
{
    const Value& args = request.args;
    if (!request.has("movie/offered/{args/type}/mid={args/mid}"))
        throw Refusal{"試合が見つかりません。"};
    if (args["msg"].text().trimmed().isEmpty())
        throw Refusal{"コメントを入力してください。"};
    const Value comment{{"type", args["type"]}, {"mid", args["mid"]}, {"frame", args["frame"].integer()},
        {"name", request.read("world/players/main/name")}, {"msg", args["msg"].text()}};
    request.edit("world/comments/written").append(comment);
}
const Command writeMovieCommentCommand("DOZID.writeMovieComment", {"mid", "type", "frame", "msg"}, writeMovieComment);

} // namespace
