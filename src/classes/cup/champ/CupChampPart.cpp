#include "classes/cup/champ/CupChampPart.h"

#include "classes/common/library/EnabledLook.h"
#include "classes/cup/champ/CupChampTournament.h"

static const SymbolClass<CupChampPart> symbol("CupChampPart");

namespace {

constexpr double rowPitch = 258;
constexpr double turningWay = 200; // long, as a finger that scrolls up and down also strays sideways
constexpr TapLimit tapLimit{.x = 20, .y = 20};
constexpr int quarterFinal = 5;

QString titleOf(int number)
{
    return number < quarterFinal ? QString("%1回戦").arg(number) : "準々決勝";
}

QString prizeOf(int number)
{
    const int next = number + 1;
    if (next == quarterFinal)
        return "準々決勝進出";
    return next == quarterFinal + 1 ? "準決勝進出" : QString("%1回戦進出").arg(next);
}

} // namespace

void CupChampPart::init(const Host& host, int part, Handler<const Value&> moveLeagueScene)
{
    _moveLeagueScene = std::move(moveLeagueScene);
    _partTxt->setText(partName(part));
    read(host, "readChampionsCupTournament", {{"part", part}});
}

void CupChampPart::build(const Value& reply)
{
    const Value& schedule = reply["schedule"];
    _leagues = schedule[0].packed();
    for (int i = 1; i < schedule.size(); ++i)
        _rounds.push_back({schedule[i].packed()});
    _pager->init({.count = int(_rounds.size()),
        .onMake = {this, &CupChampPart::makeRound},
        .turningWay = turningWay,
        .firmWay = turningWay});
}

void CupChampPart::makeRound(int round, Container* page)
{
    const Ref<Clip> unit = create("CupChampTournamentUnit");
    unit->part<TextField>("pageTxt").setText(titleOf(round + 1));
    const Value& ties = _rounds[size_t(round)].ties;
    ButtonMotion& resultListBtn = unit->part<ButtonMotion>("resultListBtn");
    resultListBtn.onExecute({this, [=, this] { revealRound(round); }});
    showEnabled(resultListBtn, std::ranges::any_of(ties, hasScore));
    page->addChild(unit);

    unit->part<RowList>("list").init({.count = ties.size(),
        .symbol = "CupChampTournamentRow",
        .pitch = rowPitch,
        .onFill = {this, [=, this](int tie, Clip& row) { fillRow(round, tie, row); }}});
}

void CupChampPart::fillRow(int round, int tie, Clip& row)
{
    const Round& shown = _rounds[size_t(round)];
    CupChampTournament& clip = row.part<CupChampTournament>("tie");
    clip.show(shown.ties[tie], *this, tapLimit);
    if (shown.revealed)
        clip.reveal();
    row.part<TextField>("txt").setText(prizeOf(round + 1));
    row.part("leagues").setVisible(round == 0);
    for (const int side : {0, 1}) {
        Clip& earlier = row.part(QString("earlier%1").arg(side + 1));
        earlier.setVisible(round > 0);
        if (round > 0)
            earlier.part<TextField>("txt").setText(titleOf(round) + "の勝者");
        else
            showLeague(row.part<ButtonMotion>(QString("leagues.league%1Btn").arg(side + 1)), 2 * tie + side);
    }
}

void CupChampPart::showLeague(ButtonMotion& button, int index)
{
    const Value league = _leagues[index];
    button.setVisible(league.isRecord());
    button.part("join").setVisible(league["is_join"].integer() != 0);
    button.onExecute({this, [=, this] { _moveLeagueScene(league["section"]); }}, tapLimit);
}

void CupChampPart::revealRound(int round)
{
    Round& shown = _rounds[size_t(round)];
    shown.revealed = true;
    const RowList& list = _pager->entry(round)->part<RowList>("list");
    for (int tie = 0; tie < shown.ties.size(); ++tie) {
        if (const Clip* row = list.row(tie))
            row->part<CupChampTournament>("tie").reveal();
    }
}
