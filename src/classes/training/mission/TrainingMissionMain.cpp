#include "classes/training/mission/TrainingMissionMain.h"

#include "classes/common/library/LibraryPicture.h"

#include <algorithm>

static const SymbolClass<TrainingMissionMain> symbol("TrainingMissionMain");

namespace {

constexpr double rowGap = 10;
constexpr double headHeight = 82; // of a row: its number and its two lines
constexpr double blockPadding = 10;
constexpr int gainsPerLine = 3;
constexpr double firstGainX = 70; // beside the position
constexpr double gainWidth = 155;
constexpr double lineHeight = 33;

// Returns the height of the block.
double fillBlock(Clip& block, const Value& gains)
{
    if (gains["position"].integer() >= 0)
        showPosition(&block.part("posBox"), gains["position"].integer());
    int count = 0;
    for (const auto& [key, gain] : gains["status"].entries()) {
        const Ref<Clip> entry = create("TrainingMissionListStatus");
        showLibraryPicture(&entry->part("iconBox"), "st_" + key);
        entry->part<TextField>("txt").setText('+' + gain.text());
        entry->setPosition(
            firstGainX + gainWidth * (count % gainsPerLine), blockPadding + lineHeight * (count / gainsPerLine));
        block.addChild(entry);
        ++count;
    }
    const int lines = std::max(1, (count + gainsPerLine - 1) / gainsPerLine);
    return lineHeight * lines + 2 * blockPadding;
}

} // namespace

bool isCleared(const Value& quest)
{
    return quest["achievement"].integer() == 1;
}

void TrainingMissionMain::init(const QString& name, const Value& quests, Handler<> onReturn)
{
    _nameTxt->setText(name);
    _quests = quests.packed();
    _closeBtn->onExecute(std::move(onReturn));
    _box->init({.count = _quests.size(),
        .symbol = "TrainingMissionList",
        .gap = rowGap,
        .onFill = {this, &TrainingMissionMain::fillRow}});
}

void TrainingMissionMain::fillRow(int i, Clip& row)
{
    const Value& quest = _quests[i];
    row.part<TextField>("noTxt").setText(i + 1);
    row.part<TextField>("titleTxt").setText(quest["name"]);
    row.part<TextField>("titleTxt2").setText(quest["sub"]);
    row.part("completeIcon").setVisible(isCleared(quest));

    double bottom = headHeight;
    for (const Value& gains : quest["up_statuses"]) {
        const Ref<Clip> block = create("TrainingMissionListList");
        block->setY(bottom);
        bottom += fillBlock(*block, gains);
        row.addChild(block);
    }
    Clip& panel = row.part("filter");
    panel.setHeight(bottom - panel.y());
    row.part("foot").setY(bottom);
}
