#include "classes/common/register/RegisterInputName.h"

#include "classes/common/maker/PlayerName.h"

static const SymbolClass<RegisterInputName> symbol("RegisterInputName");

void RegisterInputName::start()
{
    _selectedChara->init(registration().preview());
    _selectedChara->loadAvatar();
    _nameTxt->setText(registration().registerName);
    _nextBtn->onExecute({this, &RegisterInputName::onTapNextBtn});
    ready();
}

void RegisterInputName::remove()
{
    Screen::remove();
    registration().registerName = _nameTxt->text();
}

void RegisterInputName::onTapNextBtn()
{
    registration().registerName = _nameTxt->text();
    if (checkNameWidth(_nameTxt->text()))
        next();
}
