// The board at the end of a half, in the units of the match window. It fades in, stays for a while, fades out and calls
// `onEnd`.
#pragma once

#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class GameResultController : public Screen {
public:
    void init(const ResultInfo& result, const MovieTeamsInfo& info, bool isFirst, const Handler<>& onEnd);

private:
    void showSide(const QString& side, const ResultInfo::Team& team, const QString& color, bool halfTime);
    void showShootOut(const ResultInfo& result);

    Part<> _content{this, "content"};
    Part<TextField> _titleTxt{this, "content.titleTxt"};
    Part<> _shootOut{this, "content.shootOut"};
};
