#include "classes/common/register/RegisterConfirm.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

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

void RegisterConfirm::remove()
{
    Screen::remove();
    _defaultChara->removeAvatar();
    _selectedChara->removeAvatar();
}

void RegisterConfirm::onTapDecideBtn()
{
    SocialInfo& info = SocialInfo::instance();
    Value args = registration().args();
    args.set("session_id", info.seid);
    info.startLoading();
    info.amfService({this, &RegisterConfirm::onSuccessWrite}, {}, "DOZID.writeReplaceMySubPlayerKai", args);
}

void RegisterConfirm::onSuccessWrite()
{
    SocialInfo& info = SocialInfo::instance();
    info.stopLoading();
    info.alert("選手を登録しました。", {}, "OK", {this, [this] { next(); }});
}
