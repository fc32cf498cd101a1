#include "classes/practice/top/PracticeCompletePresent.h"

static const SymbolClass<PracticeCompletePresent> symbol("PracticeCompletePresent");

constexpr int needed[] = {10, 20, 30, 50, 100, 150, 200, 300, 399}; // card players
constexpr ColorChange silhouette{.red = 0, .green = 0, .blue = 0, .addRed = 0.4, .addGreen = 0.4, .addBlue = 0.4};

void PracticeCompletePresent::init(int owned, Handler<> onClose)
{
    for (int i = 0; i < std::ssize(needed); ++i) {
        const bool reached = owned >= needed[i];
        _clears[i]->setVisible(reached);
        if (!reached)
            _presents[i]->setColorChange(silhouette);
    }
    _closeBtn->onExecute(std::move(onClose));
}
