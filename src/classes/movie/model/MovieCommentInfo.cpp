#include "classes/movie/model/MovieCommentInfo.h"

MovieCommentInfo::MovieCommentInfo(const Value& preInfo) : _playerName(preInfo["player"]["name"].text())
{
    for (const Value& comment : preInfo["msgs"])
        _waiting.push_back({comment["frame"].integer(), comment["name"].text(), comment["msg"].text()});
}

std::vector<MovieCommentInfo::Comment> MovieCommentInfo::getData(int frame)
{
    std::vector<Comment> due;
    for (; !_waiting.empty() && _waiting.front().frame < frame; _waiting.pop_front())
        due.push_back(_waiting.front());
    return due;
}
