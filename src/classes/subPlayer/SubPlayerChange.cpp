#include "classes/subPlayer/SubPlayerChange.h"

static const SymbolClass<SubPlayerChange> symbol("SubPlayerChange");

void SubPlayerChange::init(Handler<> onReady, Handler<> onReturn, int position, Handler<int> onPosition)
{
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    _onPosition = std::move(onPosition);
    _posTabs->init({this, &SubPlayerChange::showPosition}, position);
    _changeBtn->onExecute({this, &SubPlayerChange::onTapChangeBtn});
    _returnBtn->onExecute(_onReturn);

    call("readMySubPlayers", {}, {this, &SubPlayerChange::onSuccessRead});
}

void SubPlayerChange::onSuccessRead(const Value& reply)
{
    _players = reply["players"];
    showPosition(_posTabs->selected());
    _onReady();
}

void SubPlayerChange::showPosition(int position)
{
    _onPosition(position);
    _pages.clear();
    for (const Value& player : _players) {
        if (player["position"].integer() == position)
            _pages.push_back({player});
    }
    _nobody->setVisible(_pages.empty());
    _changeBtn->setVisible(!_pages.empty());
    _pager->init({.count = int(_pages.size()),
        .onMake = {this, &SubPlayerChange::makePage},
        .loads = {.onLoad = {this, &SubPlayerChange::loadAvatar}, .onUnload = {this, &SubPlayerChange::unloadAvatar}}});
}

void SubPlayerChange::makePage(int i, Container* page)
{
    auto& [player, box] = _pages[size_t(i)];
    box = create<SubPlayerChangeBox>();
    box->init(player);
    page->addChild(box);
}

void SubPlayerChange::onTapChangeBtn()
{
    if (_pages.empty()) // a tab was tapped before the button could act
        return;
    callLoading("writeChangeMainPlayer", {{"iid", _pages[size_t(_pager->page())].player["iid"]}},
        {this, &SubPlayerChange::onSuccessWrite});
}

void SubPlayerChange::onSuccessWrite()
{
    _onReturn();
    tell("選手を変更しました。");
}
