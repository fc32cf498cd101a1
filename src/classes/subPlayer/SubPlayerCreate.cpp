#include "classes/subPlayer/SubPlayerCreate.h"

#include "classes/common/maker/InputUserData.h"
#include "classes/common/maker/SelectAvatar.h"
#include "info/SubPlayerInfo.h"
#include "social/SocialInfo.h"

static const SymbolClass<SubPlayerCreate> symbol("SubPlayerCreate");

void SubPlayerCreate::init(Handler<> onReady, Handler<> onReturn, Handler<> onCreate)
{
    _onReady = std::move(onReady);
    _onCreate = std::move(onCreate);
    _returnBtn->onExecute(std::move(onReturn));
    _secretary->setVisible(false);
    SelectAvatar& maker = _step.open<SelectAvatar>({.onShow = {this, &SubPlayerCreate::onShowMaker}});
    maker.init(SubPlayerInfo::instance(),
        {.onReady = _step.ready(),
            .onShown = {this, &SubPlayerCreate::explainMaker},
            .onNext = {this, &SubPlayerCreate::showPicker},
            .picksAtOnce = true});
}

void SubPlayerCreate::onShowMaker()
{
    addChild(_front);
    _onReady();
}

void SubPlayerCreate::explainMaker()
{
    _secretary->setVisible(true);
    _secretary->onSpeak(SelectAvatar::advice);
}

void SubPlayerCreate::showPicker()
{
    _step.show<InputUserData>().init(SubPlayerInfo::instance(), {this, &SubPlayerCreate::write}, "作成する");
    addChild(_front);
    _secretary->onSpeak(InputUserData::advice);
}

void SubPlayerCreate::write()
{
    SocialInfo& info = SocialInfo::instance();
    Value args = SubPlayerInfo::instance().createArgs();
    args.set("session_id", info.seid);
    info.startLoading();
    info.amfService({this, &SubPlayerCreate::onSuccessWrite}, {}, "DOZID.writeCreateSubPlayer", args);
}

void SubPlayerCreate::onSuccessWrite()
{
    SocialInfo::instance().stopLoading();
    _onCreate();
}
