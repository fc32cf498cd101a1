// The wizard's fifth step: a new name, or none to keep the player's own. The text is kept when the step is left.
#include "classes/common/maker/PlayerName.h"
#include "classes/common/player/PlayerPanel.h"
#include "classes/common/register/RegisterStep.h"

namespace {

class RegisterInputName : public RegisterStep {
public:
    void remove() override
    {
        Screen::remove();
        registration().registerName = _nameTxt->text();
    }

private:
    void start() override
    {
        _selectedChara->init(registration().preview());
        _selectedChara->loadAvatar();
        _nameTxt->setText(registration().registerName);
        _nextBtn->onExecute({this, &RegisterInputName::onTapNextBtn});
        ready();
    }

    void onTapNextBtn()
    {
        registration().registerName = _nameTxt->text();
        if (checkNameWidth(_nameTxt->text()))
            next();
    }

    Part<PlayerPanel> _selectedChara{this, "selectedChara"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};
};

const SymbolClass<RegisterInputName> symbol("RegisterInputName");

} // namespace
