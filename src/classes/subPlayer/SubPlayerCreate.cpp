#include "classes/subPlayer/SubPlayerCreate.h"

#include "classes/common/maker/InputUserData.h"
#include "classes/common/maker/SelectAvatar.h"

static const SymbolClass<SubPlayerCreate> symbol("SubPlayerCreate");

void SubPlayerCreate::init(Handler<> onReady, Handler<> onReturn, Handler<> onCreate, Handler<> onFail)
{
    _onReady = std::move(onReady);
    _onCreate = std::move(onCreate);
    _onFail = std::move(onFail);
    _returnBtn->onExecute(std::move(onReturn));
    showMaker();
}

void SubPlayerCreate::showMaker()
{
    SelectAvatar& maker = _step.open<SelectAvatar>({.onShow = {this, &SubPlayerCreate::onShowMaker}});
    maker.init(_player,
        {.onReady = _step.ready(),
            .onShown = {this, &SubPlayerCreate::explainMaker},
            .onNext = {this, &SubPlayerCreate::showPicker},
            .picksAtOnce = true});
}

void SubPlayerCreate::onShowMaker()
{
    _secretary->setVisible(false);
    addChild(_front);
    std::exchange(_onReady, {})();
}

void SubPlayerCreate::explainMaker()
{
    _secretary->setVisible(true);
    _secretary->onSpeak(SelectAvatar::advice);
}

void SubPlayerCreate::showPicker()
{
    _step.show<InputUserData>().init(_player,
        {.onNext = {this, &SubPlayerCreate::write},
            .onRemake = {this, &SubPlayerCreate::showMaker},
            .nextCaption = "作成する"});
    addChild(_front);
    _secretary->onSpeak(InputUserData::advice);
}

void SubPlayerCreate::write()
{
    callOnce("writeCreateSubPlayer", _player.createArgs(), {this, _onCreate}, _onFail);
}
