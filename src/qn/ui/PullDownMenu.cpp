#include "qn/ui/PullDownMenu.h"

#include "runtime/Runtime.h"

static const SymbolClass<PullDownMenu> symbol("PullDownMenu");

namespace {

void mark(Clip& clip, bool isMarked)
{
    clip.gotoAndStop(isMarked ? clip.frameCount() : 1);
}

} // namespace

void PullDownMenu::init(PullDownSetup setup)
{
    close();
    _panel = nullptr;
    _setup = std::move(setup);
    _chosen = 0;
    _txt->setText(_setup.labels.value(0));
    on(Event::Tap, {this, &PullDownMenu::open});
}

void PullDownMenu::close()
{
    if (_panel)
        _panel->removeFromParent();
    mark(*this, false);
}

void PullDownMenu::leaveDisplay()
{
    close();
    Clip::leaveDisplay();
}

void PullDownMenu::open()
{
    if ((_panel && _panel->parent()) || _setup.labels.isEmpty())
        return;
    _setup.onOpen();
    if (!_panel)
        makePanel();
    Runtime::instance().stage->addChild(_panel);
    mark(*this, true);
}

void PullDownMenu::makePanel()
{
    _panel = create(_setup.panel);
    rows().init({.count = int(_setup.labels.size()),
        .symbol = _setup.row,
        .onFill = {this, &PullDownMenu::fillRow},
        .onTap = {this, &PullDownMenu::choose}});
}

void PullDownMenu::fillRow(int index, Clip& row)
{
    row.part<TextField>("txt").setText(_setup.labels[index]);
    mark(row, index == _chosen);
}

void PullDownMenu::choose(int index)
{
    mark(*rows().row(std::exchange(_chosen, index)), false);
    mark(*rows().row(index), true);
    _txt->setText(_setup.labels[index]);
    close();
    _setup.onChoose(index);
}
