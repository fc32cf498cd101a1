#include "classes/ground/card/GroundCharacterDetailTop.h"

#include "classes/ground/card/LoginAge.h"
#include "info/GroundInformation.h"
#include "info/OwnPlayer.h"
#include "qn/util/Rates.h"
#include "runtime/Runtime.h"
#include "runtime/Tween.h"

#include <algorithm>

static const SymbolClass<GroundCharacterDetailTop> symbol("GroundCharacterDetailTop");

constexpr double buttonPitch = 110;

void GroundCharacterDetailTop::init(const Value& player, bool own)
{
    _pr = player["msg"].text();
    showSavedProfile();
    _loginTimeTxt->setText(loginAgeText(player));
    showRecord(player);
    showButtons(own, player["is_npc"].integer() == 1);

    _filterBox->setVisible(false);
    _filterBox->on(Event::Tap, {this, [this] { Runtime::instance().closeKeyboard(_prTxt); }});
    _profileBtn->on(Event::Tap, {this, &GroundCharacterDetailTop::onTapProfileBtn});
    _prTxt->on(Event::KeyboardClosed, {this, &GroundCharacterDetailTop::onKeyboardClosed});
}

void GroundCharacterDetailTop::showRecord(const Value& player)
{
    const Value& result = player["result"];
    const Value& award = player["award"];
    const qint64 games = result["game_count"].integer();
    const auto perGame = [&](const char* key) { return averageText(result[key].number(), games, 2); };
    const std::pair<const char*, Value> fields[] = {
        {"gameTxt", result["game_count"]},
        {"winTxt", result["win"]},
        {"loseTxt", result["lost"]},
        {"drawTxt", result["draw"]},
        {"perTxt", percentText(result["win"].integer(), games)},
        {"goalTxt", result["goal"]},
        {"assistTxt", result["assist"]},
        {"passTxt", result["pass"]},
        {"cutTxt", result["cut"]},
        {"goalperTxt", perGame("goal")},
        {"assistperTxt", perGame("assist")},
        {"passperTxt", perGame("pass")},
        {"cutperTxt", perGame("cut")},
        {"evalTxt", averageText(result["eval"].number(), games, 1)},
        {"fitTxt", player["fit"]},
        {"momTxt", award["mom"]},
        {"kgoalTxt", award["goal"]},
        {"kassistTxt", award["assist"]},
        {"bdfTxt", award["bestdf"]},
        {"bgkTxt", award["bestgk"]},
        {"b11Txt", award["best11"]},
    };
    for (const auto& [field, value] : fields)
        part<TextField>(field).setText(value);
}

void GroundCharacterDetailTop::showButtons(bool own, bool npc)
{
    const bool myteam = GroundInformation::instance().myteam;
    const bool otherUser = !own && !npc;
    const std::pair<ButtonMotion*, bool> row[] = {
        {statusBtn, true},
        {skillBtn, own},
        {fashionBtn, own},
        {trophyBtn, !npc},
        {friendListBtn, own && !npc},
        {friendBtn, otherUser},
        {userBoardBtn, !npc},
        {selectedPlayerBtn, own && !npc},
        {dismissalBtn, otherUser && myteam},
        {drinkBtn, npc && myteam},
        {resetBtn, npc && myteam},
    };
    const auto count = std::ranges::count(row, true, &std::pair<ButtonMotion*, bool>::second);
    double x = _buttonRow->x() - buttonPitch * double(count - 1) / 2;
    for (const auto& [button, shown] : row) {
        button->setVisible(shown);
        button->setPosition(x, _buttonRow->y());
        if (shown)
            x += buttonPitch;
    }
    _profileBtn->setVisible(own);
}

void GroundCharacterDetailTop::onTapProfileBtn()
{
    ButtonMotion::dropPendingActions();
    _filterBox->setOpacity(1);
    _filterBox->setVisible(true);
    _noProfileMc->setVisible(false);
    _prTxt->setInput(true);
    _prTxt->openKeyboard();
}

void GroundCharacterDetailTop::onKeyboardClosed()
{
    if (!onDisplay()) // the page was removed with its keyboard, for example at the program's end
        return;
    // Fades the filter out, because the question dims the stage itself.
    tween(_filterBox, 0.1s, {.opacity = 0, .ease = Ease::Linear}, {this, [this] { _filterBox->setVisible(false); }});
    _noProfileMc->setVisible(_prTxt->text().isEmpty());
    _prTxt->setInput(false);
    ask("プロフィールを変更しますか？", {this, &GroundCharacterDetailTop::writeProfile},
        {this, &GroundCharacterDetailTop::showSavedProfile});
}

// If it fails, the typed text stays, to be edited or sent again.
void GroundCharacterDetailTop::writeProfile()
{
    const QString text = _prTxt->text();
    callKeeping("writeChangeTeamPlayerProfile", {{"msg", text}}, {this, [=, this] { _pr = text; }},
        {this, &GroundCharacterDetailTop::readProfile});
}

void GroundCharacterDetailTop::readProfile()
{
    call("readTeamPlayer", {{"iid", OwnPlayer::instance().iid}},
        {this, [this](const Value& player) { _pr = player["msg"].text(); }});
}

void GroundCharacterDetailTop::showSavedProfile()
{
    _prTxt->setText(_pr);
    _noProfileMc->setVisible(_pr.isEmpty());
}
