#include "classes/common/result/MatchResultView.h"

static const SymbolClass<MatchResultView> symbol("MatchResultView");

constexpr int secondsPerMinute = 60;

static std::vector<MatchSheet::Goal> goalsOf(const Value& result)
{
    const QString leftTid = result["teams"][0]["tid"].text();
    std::vector<MatchSheet::Goal> goals;
    for (const Value& goal : result["goals"]) {
        goals.push_back({goal["time"].integer() / secondsPerMinute, goal["tid"].text() == leftTid,
            goal["shoot_name"].text(), goal["assist_name"].text()});
    }
    return goals;
}

void MatchResultView::init(const ResultMode& mode, Value args, Handler<> onReady, Handler<> onClose)
{
    _mode = mode;
    _onReady = std::move(onReady);
    _closeBtn->onExecute(onClose);
    call(mode.command, args, {this, &MatchResultView::onSuccessRead}, std::move(onClose));
}

void MatchResultView::onSuccessRead(const Value& result)
{
    Report report{.sides = {sideOf(result["teams"][0]), sideOf(result["teams"][1])},
        .manOfTheMatch = result["mom_name"].text(),
        .goals = goalsOf(result)};
    if (_mode.ownSide)
        report.sides[size_t(*_mode.ownSide)].hasOwnPlayer = true;
    show(report);
    _onReady();
}

MatchSheet::Side MatchResultView::sideOf(const Value& team) const
{
    Side side{.name = team["name"].text(),
        .emblem = team["emblem_filename"].text(),
        .color = team["color"].text(),
        .score = team["goal"].text()};
    for (size_t i = 0; i < figureNames.size(); ++i)
        side.figures[i] = team[figureNames[i]].text();
    for (int slot = 0; const Value& player : team["players"]) {
        const Value& position = _mode.showsOwnPositions ? player["position"] : team["default_positions"][slot++];
        side.ratings.push_back({true, player["name"].text(), int(position.integer()), player["eval"].text()});
    }
    return side;
}
