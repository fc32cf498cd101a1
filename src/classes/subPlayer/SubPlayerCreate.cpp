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
    Value args = SubPlayerInfo::instance().createArgs();
    callLoading("writeCreateSubPlayer", args, {this, &SubPlayerCreate::onSuccessWrite});
}

void SubPlayerCreate::onSuccessWrite()
{
    _onCreate();
}
