#include "classes/training/tips/TrainingGokui.h"

#include "classes/training/tips/TrainingGokuiContent.h"

static const SymbolClass<TrainingGokui> symbol("TrainingGokui");

constexpr double rowPitch = 65;

void TrainingGokui::build(const Value& reply)
{
    _tips = reply.packed();
    _box->init({.count = _tips.size(),
        .symbol = "TrainingGokuiList",
        .pitch = rowPitch,
        .onFill = {this, &TrainingGokui::fillRow},
        .onTap = {this, &TrainingGokui::onTapRow}});
}

void TrainingGokui::fillRow(int i, Clip& row)
{
    row.part<TextField>("titleTxt").setText(_tips[i]["title"]);
}

void TrainingGokui::onTapRow(int i)
{
    _page.open<TrainingGokuiContent>({.replaces = {_main}}).init(_tips[i], _page.ready(), _page.back());
}
