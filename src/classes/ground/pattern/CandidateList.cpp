#include "classes/ground/pattern/CandidateList.h"

#include "qn/util/Rates.h"

namespace {

void showRecord(const Clip& page, const Value& player)
{
    const auto show = [&](const QString& field, const Value& text) { page.part<TextField>(field).setText(text); };
    const Value& result = player["result"];
    const qint64 games = result["game_count"].integer();
    show("gameTxt", result["game_count"]);
    show("winTxt", result["win"]);
    show("loseTxt", result["lost"]);
    show("drawTxt", result["draw"]);
    show("perTxt", percentText(result["win"].integer(), games));
    for (const QString key : {"goal", "assist", "pass", "cut"})
        show(key + "Txt", averageText(result[key].number(), games, 2));
    show("evalTxt", averageText(result["eval"].number(), games, 1));
    show("fitTxt", player["fit"]);
}

} // namespace

void CandidateList::showPlayers(std::vector<int> positions, const Value& players)
{
    _positions = std::move(positions);
    _positions.resize(std::min(_positions.size(), size_t(positionCount)));
    _players = players;
    _tabs->setPositions({_positions.rbegin(), _positions.rend()});
    _tabs->init({this, &CandidateList::showTab}, 0, TabRow::SelectedTab::TellsAgain);
    _decideBtn->on(Event::Tap, {this, &CandidateList::onTapDecideBtn});
    showTab(0);
}

void CandidateList::showTab(int tab)
{
    _pager->remove();
    _panels.clear();
    _num = int(_positions.size()) - 1 - tab;
    _currentPlayers = {};
    for (const Value& player : _players) {
        if (_num >= 0 && player["position"].integer() == _positions[size_t(_num)])
            _currentPlayers.append(player);
    }
    _nobody->setVisible(_currentPlayers.size() == 0);
    _decideBtn->setVisible(_currentPlayers.size() > 0);
    _pager->init({.count = _currentPlayers.size(),
        .onMake = {this, &CandidateList::makePage},
        .loads = {.onLoad = {this, [this](int i, const Handler<>& next) { _panels.at(i)->loadAvatar(next); }},
            .onUnload = {this, [this](int i) { _panels.at(i)->removeAvatar(); }}}});
}

void CandidateList::makePage(int i, Container* holder)
{
    const Value& player = _currentPlayers[i];
    const Ref<Clip> page = create("GroundSelectedPlayerBox");
    _panels[i] = &page->part<PlayerPanel>("panel");
    _panels[i]->init(player);
    showRecord(*page, player);
    holder->addChild(page);
}

void CandidateList::onTapDecideBtn()
{
    decide(_currentPlayers[_pager->page()], _num);
}
