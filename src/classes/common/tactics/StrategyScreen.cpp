#include "classes/common/tactics/StrategyScreen.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/EnabledLook.h"

static const SymbolClass<StrategyScreen> symbol("StrategyScreen");

constexpr int rateUnit = 5;
constexpr QSizeF inForceSize(198, 132);
constexpr QSizeF pageSize(270, 180);

void StrategyScreen::init(const StrategyMode& mode, Handler<> onReady, Handler<> onReturn, std::optional<qint64> iid,
    Handler<const QString&> changeStrategy)
{
    _mode = mode;
    _iid = iid;
    _onReady = std::move(onReady);
    _changeStrategy = std::move(changeStrategy);
    _returnBtn->setVisible(!mode.closes);
    _closeBtn->setVisible(mode.closes);
    (mode.closes ? _closeBtn : _returnBtn)->onExecute(std::move(onReturn));
    _changeBtn->onExecute({this, &StrategyScreen::onTapChangeBtn});
    call(mode.readCommand, playerArgs(), {this, &StrategyScreen::onSuccessRead});
}

Value StrategyScreen::playerArgs() const
{
    Value args = Value::record();
    if (_iid)
        args.set("iid", *_iid);
    return args;
}

void StrategyScreen::onSuccessRead(const Value& reply)
{
    _tactics = reply["tactics"].packed();
    const int count = _tactics.size();
    const std::optional<int> inForce = placeInForce(reply);
    showInForce(inForce ? _tactics[*inForce] : Value());
    _slideBar->init(int(reply["player"]["tactics_rate"].integer()), rateUnit);

    const bool hasChoice = count > 1;
    _noChoice->setVisible(!hasChoice);
    _pager->init({.count = hasChoice ? count : 0,
        .onMake = {this, &StrategyScreen::makePage},
        .page = inForce.value_or(0),
        .loads = {.onLoad = {this, &StrategyScreen::loadPicture}, .pages = 0, .order = {.pause = untilNextFrame}},
        .onTurned = {this, &StrategyScreen::showControls}});
    showControls();
    _onReady();
}

std::optional<int> StrategyScreen::placeInForce(const Value& reply) const
{
    std::optional<int> place;
    for (int i = 0; i < _tactics.size(); ++i) {
        if (_tactics[i]["bid"].integer() == reply["player"]["tactics"].integer())
            place = i;
    }
    return place;
}

void StrategyScreen::showInForce(const Value& tactic)
{
    _inForce = tactic["bid"];
    _card->setVisible(!tactic.isNothing());
    _nameTxt->setText(tactic["name"]);
    _descriptionTxt->setText(tactic["explanation"]);
    _mbox->removeChildren();
    _loadsInForce = true;
    if (const QString path = tactic["filename"].text(); !path.isEmpty())
        showDataPicture(_mbox, path, inForceSize, {this, &StrategyScreen::onLoadInForce});
    else
        onLoadInForce();
}

void StrategyScreen::onLoadInForce()
{
    _loadsInForce = false;
    std::exchange(_loadPages, {})();
}

void StrategyScreen::makePage(int i, Container* page)
{
    const Value& tactic = _tactics[i];
    const Ref<Clip> card = create("StrategyList");
    card->part<TextField>("nameTxt").setText(tactic["name"]);
    card->part<TextField>("descriptionTxt").setText(tactic["explanation"]);
    page->addChild(card);
}

// Loads a page's picture, once that of the tactic in force has loaded: one of the pages shows the same picture.
void StrategyScreen::loadPicture(int i, const Handler<>& next)
{
    if (_loadsInForce) {
        _loadPages = {this, [=, this] { loadPicture(i, next); }};
        return;
    }
    showDataPicture(&_pager->entry(i)->part("box"), _tactics[i]["filename"].text(), pageSize, next);
}

// Shows the controls for the tactic on the page. The first tactic has no rate.
void StrategyScreen::showControls()
{
    _slideBar->setVisible(_pager->page() != 0);
    _noRate->setVisible(_pager->page() == 0 && _tactics.size() > 0);
    showEnabled(*_changeBtn, canChange());
}

// The tactic in force can be set again with another rate, unless it is the first one, which has none.
bool StrategyScreen::canChange() const
{
    return _tactics.size() > 0 && (_pager->page() != 0 || _tactics[0]["bid"] != _inForce);
}

void StrategyScreen::onTapChangeBtn()
{
    if (!canChange())
        return;
    const Value& tactic = _tactics[_pager->page()];
    Value args = playerArgs();
    args.set("bid", tactic["bid"]);
    args.set("rate", _slideBar->per());
    callKeeping(
        _mode.writeCommand, args, {this, [=, this] { onSuccessWrite(tactic); }}, {this, &StrategyScreen::readInForce});
}

void StrategyScreen::onSuccessWrite(const Value& tactic)
{
    tell("個人戦略を変更しました。");
    changeInForce(tactic);
}

void StrategyScreen::changeInForce(const Value& tactic)
{
    showInForce(tactic);
    showControls();
    _changeStrategy(tactic["name"].text());
}

// Finds out which tactic is in force after a write that may have failed. Until then, any tactic can be set.
void StrategyScreen::readInForce()
{
    _inForce = {};
    showControls();
    call(_mode.readCommand, playerArgs(), {this, &StrategyScreen::onSuccessReadInForce});
}

void StrategyScreen::onSuccessReadInForce(const Value& reply)
{
    if (const std::optional<int> place = placeInForce(reply))
        changeInForce(_tactics[*place]);
}
