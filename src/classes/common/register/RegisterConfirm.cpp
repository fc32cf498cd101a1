#include "classes/common/register/RegisterConfirm.h"

static const SymbolClass<RegisterConfirm> symbol("RegisterConfirm");

void RegisterConfirm::start()
{
    _defaultChara->init(registration().defaultData);
    _defaultChara->loadAvatar();
    _selectedChara->init(registration().newcomer());
    _selectedChara->loadAvatar();
    _decideBtn->onExecute({this, &RegisterConfirm::onTapDecideBtn});
    ready();
}

void RegisterConfirm::onTapDecideBtn()
{
    callLoading("writeReplaceMySubPlayerKai", registration().args(), {this, &RegisterConfirm::onSuccessWrite});
}

void RegisterConfirm::onSuccessWrite()
{
    tell("選手を登録しました。", {this, [this] { next(); }});
}
