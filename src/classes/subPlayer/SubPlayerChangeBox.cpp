#include "classes/subPlayer/SubPlayerChangeBox.h"

#include "qn/util/Rates.h"
#include "runtime/Library.h"

static const SymbolClass<SubPlayerChangeBox> symbol("SubPlayerChangeBox");

void SubPlayerChangeBox::init(const Value& player)
{
    panel->init(player);
    const Value& result = player["result"];
    const qint64 games = result["game_count"].integer();
    const auto count = [&](const char* key) { return QString::number(result[key].integer()); };
    const auto perGame = [&](const char* key) { return averageText(result[key].number(), games, 2); };
    const std::pair<const char*, QString> texts[] = {
        {"gameTxt", count("game_count")},
        {"winTxt", count("win")},
        {"loseTxt", count("lost")},
        {"drawTxt", count("draw")},
        {"perTxt", percentText(result["win"].integer(), games)},
        {"goalTxt", perGame("goal")},
        {"assistTxt", perGame("assist")},
        {"passTxt", perGame("pass")},
        {"cutTxt", perGame("cut")},
        {"evalTxt", averageText(result["eval"].number(), games, 1)},
        {"fitTxt", player["fit"].text()},
    };
    for (const auto& [field, text] : texts)
        part<TextField>(field).setText(text);
}
