#include "classes/ground/pattern/GroundSelectedPlayerSetting.h"

#include "classes/common/library/EnabledLook.h"
#include "classes/common/player/PlayerChoice.h"
#include "classes/common/tactics/StrategyScreen.h"
#include "classes/ground/card/GroundCharacterDetailEquip.h"
#include "info/GroundInformation.h"

static const SymbolClass<GroundSelectedPlayerSetting> symbol("GroundSelectedPlayerSetting");

namespace {

constexpr int slotCount = 3;
constexpr int noPosition = -1;

enum PageFrame { Selected = 1, Nobody = 2 };

// Keeps the choice for the match preparation, which may open before the home is read again.
void keepSelected(const Value& player)
{
    GroundInformation::instance().selectedIid = player["iid"].integer();
    tell(QString("選抜キャラクターを%1に設定しました。").arg(player["name"].text()));
}

} // namespace

void GroundSelectedPlayerSetting::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    _charaBox->addChild(_avatar);
    _closeBtn->onExecute(_onReturn);
    _changeCharacterBtn->onExecute({this, &GroundSelectedPlayerSetting::onTapChangeCharacterBtn});
    _equipBtn->onExecute({this, &GroundSelectedPlayerSetting::onTapEquipBtn});
    _strategyBtn->onExecute({this, &GroundSelectedPlayerSetting::onTapStrategyBtn});
    read();
}

void GroundSelectedPlayerSetting::read()
{
    callLoading("readSelectedPlayer", {}, {this, &GroundSelectedPlayerSetting::onSuccessRead}, _onReturn);
}

void GroundSelectedPlayerSetting::onSuccessRead(const Value& reply)
{
    GroundInformation& ground = GroundInformation::instance();
    ground.isSelected = true;
    ground.changeStatus = {this, &GroundSelectedPlayerSetting::changeStatus};
    _player = reply["player"];
    _iid = _player["iid"].integer();
    showCharacter(reply);
    showNames(_iid != 0 ? reply : Value());
    std::exchange(_onReady, {})();
}

void GroundSelectedPlayerSetting::showCharacter(const Value& reply)
{
    Value player{{"name", "未設定"}, {"position", noPosition}};
    if (_iid != 0)
        player = reply["player"];
    _ob->show(player, reply["team"]["name"].text(), reply["emblem"]["filename"].text());
    _statusMc->show(_iid != 0 ? getPlayerStatus(player) : StatusSummary());
    _nobody->setVisible(_iid == 0);
    _top->gotoAndStop(_iid != 0 ? Selected : Nobody);
    showEnabled(*_equipBtn, _iid != 0);
    showEnabled(*_strategyBtn, _iid != 0);
    if (_iid != 0)
        _avatar->init({}, player);
    else
        _avatar->remove();
}

void GroundSelectedPlayerSetting::showNames(const Value& reply)
{
    const std::pair<const char*, const char*> kinds[]
        = {{"skills", "skill%1Txt"}, {"abilities", "ability%1Txt"}, {"drinks", "drink%1Txt"}};
    for (const auto& [list, field] : kinds) {
        for (int i = 0; i < slotCount; ++i)
            _top->part<TextField>(QString(field).arg(i + 1)).setText(reply[list][i]["name"]);
    }
    changeStrategy(reply["player"]["tactics"]["name"].text());
}

void GroundSelectedPlayerSetting::changeStatus(const Value& change)
{
    takeEquipment(_player, change);
    _statusMc->show(getPlayerStatus(_player));
}

bool GroundSelectedPlayerSetting::requireCharacter() const
{
    if (_iid == 0)
        tell("選抜キャラクターを設定してください。");
    return _iid != 0;
}

void GroundSelectedPlayerSetting::onTapChangeCharacterBtn()
{
    _page.open<PlayerChoice>({.place = SubScreen::Stage, .onBack = {this, &GroundSelectedPlayerSetting::read}})
        .init({.title = "選抜キャラクターの変更",
                  .readCommand = "readMyPlayers",
                  .onDecide = {this, [this](const Value& player, int) { selectCharacter(player); }}},
            _page.ready(), _page.back());
}

void GroundSelectedPlayerSetting::selectCharacter(const Value& player)
{
    callLoading("writeSelectedPlayer", {{"iid", player["iid"]}}, {this, [player] { keepSelected(player); }});
}

void GroundSelectedPlayerSetting::onTapEquipBtn()
{
    if (!requireCharacter())
        return;
    _page
        .show<GroundCharacterDetailEquip>(
            {.place = SubScreen::Stage, .replaces = {_top}, .onBack = {this, &GroundSelectedPlayerSetting::read}})
        .init(_page.back());
}

void GroundSelectedPlayerSetting::onTapStrategyBtn()
{
    if (!requireCharacter())
        return;
    StrategyScreen& screen = _page.open<StrategyScreen>(
        {.replaces = {_top, _ob, _statusMc, _clock, _closeBtn}, .onBack = {this, &GroundSelectedPlayerSetting::read}});
    screen.init(teamStrategy, _page.ready(), _page.back(), _iid, {this, &GroundSelectedPlayerSetting::changeStrategy});
}
