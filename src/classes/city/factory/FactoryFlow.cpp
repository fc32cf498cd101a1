#include "classes/city/factory/FactoryFlow.h"

constexpr int perPage = 3;
constexpr double tileStep = 250;
constexpr double pageDistance = 1200;

void FactoryFlow::init(CityCharacterFactory* girl, Handler<> onReady, Handler<> onReturn)
{
    _girl = girl;
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    _closeBtn->onExecute(_onReturn);
    call("readUserAbility", {}, {this, &FactoryFlow::onSuccessRead});
}

void FactoryFlow::onSuccessRead(const Value& reply)
{
    _onReady();
    showQuestion();
    _rainbowCount = reply["rainbow_count"].integer();
    const Value& owned = reply["user_abilities"];
    _tilesMc->init({.tile = "CityFactoryAddStatusSelectList",
        .items = std::vector<Value>(owned.begin(), owned.end()),
        .perPage = perPage,
        .step = tileStep,
        .distance = pageDistance,
        .tapLimit = _tapLimit,
        .onChoose = {this, &FactoryFlow::onPick}});
}

void FactoryFlow::readAgain()
{
    call("readUserAbility", {}, {this, &FactoryFlow::updateAll});
}

void FactoryFlow::updateAll(const Value& reply)
{
    for (const Value& ability : reply["user_abilities"])
        updateList(ability);
}

SubScreen::Options FactoryFlow::overList()
{
    return {.replaces = {_select},
        .onShow = {_girl.get(), &CityCharacterFactory::fallSilent},
        .onBack = {this, &FactoryFlow::showQuestion}};
}

void FactoryFlow::showResult(const ResultCard& card, const Value& before, const Value& after)
{
    putAside(nullptr);
    _result.show<CityFactoryResult>().init(card, before, after, {this, &FactoryFlow::completeMovie});
}

void FactoryFlow::completeMovie()
{
    _girl->say("ほら！完成したよ。これ使って活躍できることを願ってるよ。", ChatterCharacter::Glad);
    on(Event::Tap, {this, _onReturn}); // the result covers the stage
}
