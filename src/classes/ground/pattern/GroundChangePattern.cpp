#include "classes/ground/pattern/GroundChangePattern.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/player/PlayerChoice.h"
#include "classes/ground/stamem/GroundPositions.h"

static const SymbolClass<GroundChangePattern> symbol("GroundChangePattern");

namespace {

constexpr int autoType = 0;
constexpr QSizeF formationSize(370, 257);

enum ChoiceFrame { Plain = 1, Chosen = 2 };

void tellSelected(const Value& player)
{
    const QStringList labels{"CFW", "RFW", "LFW", "OMF", "DMF", "RMF", "LMF", "CDF", "RDF", "LDF", "GK"};
    tell(QString("%1を%2に選抜しました。").arg(player["name"].text(), labels.value(player["position"].integer())));
}

} // namespace

void GroundChangePattern::init(const BattlePatterns& patterns, Handler<const BattlePatterns&> changePattern)
{
    _patterns = patterns;
    _changePattern = std::move(changePattern);
    showPattern(1);
    showPattern(2);
    for (int type = 0; type < std::ssize(_choices); ++type)
        _choices[type]->on(Event::Tap, {this, [=, this] { choose(type); }});
    _decideBtn->onExecute({this, &GroundChangePattern::onTapDecideBtn});
    if (patterns.isAuto)
        choose(autoType);
    else
        choose(patterns.fid == patterns.formation1["fid"].integer() ? 1 : 2);
}

void GroundChangePattern::showPattern(int type)
{
    const ButtonMotion& button = *_choices[type];
    button.part<TextField>("ptnTxt").setText(QString("パターン%1").arg(type));
    button.txt->setText(formationOf(type)["name"]);
    showStretchedPicture(&button.part("box"), formationOf(type)["filename"].text(), formationSize);
    ButtonMotion& selectPlayerBtn = part<ButtonMotion>(QString("selectPlayer%1Btn").arg(type));
    selectPlayerBtn.onExecute({this, [=, this] { openSelectedPlayer(type); }});
    part<ButtonMotion>(QString("position%1Btn").arg(type)).onExecute({this, [=, this] { openPosition(type); }});
}

void GroundChangePattern::choose(int type)
{
    _choices[_type]->gotoAndStop(Plain);
    _choices[type]->gotoAndStop(Chosen);
    _type = type;
}

void GroundChangePattern::openSelectedPlayer(int type)
{
    _opened.open<PlayerChoice>({.place = SubScreen::Stage})
        .init({.title = QString("パターン%1のメンバー選抜").arg(type),
                  .readCommand = "readSelectedPlayers",
                  .readArgs = {{"formation_type", type}},
                  .countsEquipment = true,
                  .onDecide = {this, [=, this](const Value& player, int slot) { selectPlayer(type, player, slot); }}},
            _opened.ready(), _opened.back());
}

void GroundChangePattern::selectPlayer(int type, const Value& player, int slot)
{
    const Value stamem{{"num", slot}, {"iid", player["iid"]}};
    callLoading("writeSelectedStamem", {{"formation_type", type}, {"stamems", Value::list({stamem})}},
        {this, [player] { tellSelected(player); }});
}

void GroundChangePattern::openPosition(int type)
{
    _opened.open<Positioning>({.place = SubScreen::Stage})
        .init(groundSelectedPosition(type), _opened.ready(), _opened.back());
}

void GroundChangePattern::onTapDecideBtn()
{
    callLoading("writeChangeTeamFormation", {{"is_auto", int(_type == autoType)}, {"formation_type", _type}},
        {this, [this, type = _type] { onSuccessWrite(type); }});
}

void GroundChangePattern::onSuccessWrite(int type)
{
    _patterns.isAuto = type == autoType;
    _patterns.fid = _patterns.isAuto ? 0 : formationOf(type)["fid"].integer();
    _changePattern(_patterns);
    tell("戦いパターンを変更しました。");
}
