#include "classes/training/mission/TrainingMission.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/rules/RulesPanel.h"
#include "classes/training/mission/TrainingMissionInit.h"
#include "classes/training/mission/TrainingMissionMain.h"
#include "info/OwnPlayer.h"

#include <algorithm>

static const SymbolClass<TrainingMission> symbol("TrainingMission");

namespace {

// In the order of the text fields: the values of all players, then of field players, then of goalkeepers.
constexpr const char* maximumKeys[] = {"speed", "power", "stamina", "judgment", "mental", "cooperation", "shoot",
    "fp_pass", "dribble", "fp_technique", "trap", "tackle", "passcut", "heading", "fp_strategy", "gk_pass", "rushout",
    "gk_strategy", "leadership", "gk_technique", "saving", "intuition", "sense", "pk"};

enum MaximaFrame { Fielder = 1, Keeper = 2 };
enum GroupFrame { Open = 1, Done = 2 };

} // namespace

TrainingMission::TrainingMission() : ReadingPage("readUserQuestKai2", "top.closeBtn")
{
    _conditionsBtn->onExecute({this, &TrainingMission::onTapConditionsBtn});
    _initBtn->onExecute({this, &TrainingMission::onTapInitBtn});
}

void TrainingMission::build(const Value& reply)
{
    showMaxima(reply["max_status"]);
    for (const QString group : {"a", "b", "c", "d", "e", "f", "g"})
        showGroup(_top->part<ButtonMotion>(group + "Btn"), "達成項目 " + group.toUpper(), reply["quests"][group]);
    showGroup(_top->part<ButtonMotion>("commonBtn"), "達成項目 共通", reply["quests"]["common"]);
    showSpecialGroup(reply["quests"]["special"]);
    _secretary->onSpeak("現在あなたは、左側にある「成長最大値」の選手を育成することができるわ。"
                        "この数値は、アイテムなどを装備していない数値よ。"
                        "右側の「達成項目」をクリアーしていくことで、"
                        "限界値を超えたより強い選手を育成できるようになるので、がんばってね。"
                        "まずは、「スペシャル育成」を解放しよう！");
}

void TrainingMission::showMaxima(const Value& maxStatus)
{
    _maximaList->gotoAndStop(OwnPlayer::instance().isKeeper ? Keeper : Fielder);
    for (int i = 0; const char* key : maximumKeys) {
        Clip& cell = _maximaList->part(QString("max%1").arg(i));
        showLibraryPicture(&cell.part("iconBox"), QString("st_") + key);
        cell.part<TextField>("txt").setText(QString("+%1").arg(maxStatus[key].integer()));
        ++i;
    }
    _maximaBox->scroll();
}

void TrainingMission::showGroup(ButtonMotion& button, const QString& name, const Value& quests)
{
    const int count = quests.size();
    const int cleared = int(std::count_if(quests.begin(), quests.end(), isCleared));
    button.txt->setText(QString("%1/%2").arg(cleared).arg(count));
    button.gotoAndStop(count > 0 && cleared == count ? Done : Open);
    Clip& bar = button.part("bar");
    QRectF done = bar.bounds();
    done.setWidth(done.width() * cleared / std::max(count, 1));
    bar.setWindow(done);
    bar.setVisible(cleared > 0); // an empty window would hide nothing
    button.onExecute({this, [=, this] { openGroup(name, quests); }});
}

void TrainingMission::showSpecialGroup(const Value& quests)
{
    const QString name = quests.size() > 0 ? (*quests.begin())["name"].text() : QString();
    const bool open = quests.size() > 0 && name != "未設定";
    _spBtn->setVisible(open);
    _spClosed->setVisible(!open);
    _spTxt->setText(name.section("（", 0, 0));
    showGroup(*_spBtn, _spTxt->text(), quests);
}

void TrainingMission::openGroup(const QString& name, const Value& quests)
{
    _page.show<TrainingMissionMain>({.replaces = {_top}}).init(name, quests, _page.back());
}

void TrainingMission::onTapConditionsBtn()
{
    _page.open({.replaces = {_top}}, create<RulesPanel>("TrainingMissionConditions"))
        .init("readStrongestQuestInfo", _page.ready(), _page.back());
}

void TrainingMission::onTapInitBtn()
{
    _page.show<TrainingMissionInit>({.replaces = {_maxima, _top}}).init(_page.back());
}
