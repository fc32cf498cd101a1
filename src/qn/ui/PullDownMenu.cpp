#include "qn/ui/PullDownMenu.h"

#include "qn/ui/RowList.h"
#include "runtime/Runtime.h"

static const SymbolClass<PullDownMenu> symbol("PullDownMenu");

void PullDownMenu::init(PullDownSetup setup)
{
    close();
    _setup = std::move(setup);
    _chosen = 0;
    _txt->setText(_setup.labels.value(0));
    on(Event::Tap, {this, &PullDownMenu::open});
}

void PullDownMenu::close()
{
    if (const Ref<Clip> panel = std::exchange(_panel, nullptr))
        panel->removeFromParent();
}

void PullDownMenu::leaveDisplay()
{
    close();
    Clip::leaveDisplay();
}

void PullDownMenu::open()
{
    if (_panel || _setup.labels.isEmpty())
        return;
    _setup.onOpen();
    _panel = create(_setup.panel);
    Runtime::instance().stage->addChild(_panel);
    _panel->part<RowList>("box").init({.count = int(_setup.labels.size()),
        .symbol = _setup.row,
        .upMark = _panel->find("upBtn"),
        .downMark = _panel->find("downBtn"),
        .onFill = {this, &PullDownMenu::fillRow},
        .onTap = {this, &PullDownMenu::choose}});
}

// A row's second frame, if it has one, marks the present choice.
void PullDownMenu::fillRow(int index, Clip& row)
{
    row.part<TextField>("txt").setText(_setup.labels[index]);
    row.gotoAndStop(index == _chosen ? row.frameCount() : 1);
}

void PullDownMenu::choose(int index)
{
    _chosen = index;
    _txt->setText(_setup.labels[index]);
    close();
    _setup.onChoose(index);
}
