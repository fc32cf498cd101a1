#include "classes/practice/sugoroku/PracticeSugoroku.h"

#include "base/Lot.h"
#include "classes/common/practice/PracticeKinds.h"
#include "classes/practice/sugoroku/BoardEnd.h"
#include "classes/practice/sugoroku/PracticeUseCard.h"
#include "info/PracticeConfig.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"

static const SymbolClass<PracticeSugoroku> symbol("PracticeSugoroku");

namespace {

constexpr double clockTolerance = 600000; // ms
constexpr int rollsOfBoard = 5;
constexpr size_t shortestPath = 2;
constexpr int feverAbove = 3000; // points
constexpr QPointF stageCentre(stageWidth / 2, stageHeight / 2);
constexpr Seconds beforeEvent = 0.15s;

// The symbol of the screen for a square other than a duel; "" for a kind without a screen.
QString eventOf(const QString& kind)
{
    static const QHash<QString, QString> events{{"card", "PracticeCardMovie"}, {"dice", "PracticeDiceMovie"},
        {"gift", "PracticeGiftMovie"}, {"QN", "PracticeMoneySlot"}, {"stadium_zeny", "PracticeStadiumZenySlot"}};
    return events.value(kind);
}

} // namespace

void PracticeSugoroku::init(Handler<> onReady, OnFinish onFinishPractice)
{
    _onReady = std::move(onReady);
    _onFinishPractice = std::move(onFinishPractice);
    _fever->setVisible(false);

    PracticeConfig& practice = PracticeConfig::instance();
    practice.init();
    call("readSugorokuInfo",
        {{"type", practice.practiceType}, {"up1", practice.statusUp[0]}, {"up2", practice.statusUp[1]}},
        {this, &PracticeSugoroku::onSuccessRead});
}

void PracticeSugoroku::remove()
{
    Screen::remove();
    PracticeConfig& practice = PracticeConfig::instance();
    practice.avatar = nullptr;
    practice.cardPlayerAry = {};
}

// Setting up

void PracticeSugoroku::onSuccessRead(const Value& reply)
{
    SocialInfo& info = SocialInfo::instance();
    const BoardSquares squares = shuffleSquares(reply, quint32(drawLot(INT_MAX)));
    if (squares.size() < shortestPath) {
        info.stopLoading();
        return info.alert("練習を開始できませんでした。", "時間をおいて、もう一度お試しください。", "OK");
    }
    if (std::abs(reply["timestamp"].number() * 1000 - double(info.currentTime)) > clockTolerance) {
        info.stopLoading();
        info.currentTime = reply["timestamp"].integer() * 1000; // or the next one would be refused too
        info.stamina = 0;
        info.storePracticeCount();
        return tell("不正な操作が行われたため、ペナルティとして練習可能回数が0回になります。");
    }
    _reply = reply;
    beginPractice();
    config(squares);
}

void PracticeSugoroku::beginPractice()
{
    SocialInfo& info = SocialInfo::instance();
    info.practiceFlag = true;
    info.stamina = std::max<qint64>(0, info.stamina - onePractice);
    info.storePracticeCount();

    PracticeConfig& practice = PracticeConfig::instance();
    if (const std::optional<Value> row = info.userTable->read()) // if it can't be read, the streak of this run goes on
        practice.wins = int((*row)["wins"].integer());
    practice.maxWins = practice.stepCount = 0;
    practice.stepStart = false;
    practice.userCard = Value::list();
    for (const Value& card : _reply["user_card"]) {
        if (card["count"].integer() > 0)
            practice.userCard.append(card);
    }
    practice.cardPlayerAry = _reply["card_player"];
    practice.position = int(_reply["player"]["position"].integer());
    practice.satelightRate = _reply["practice_rate"].number();
    practice.friendRate = _reply["friend_rate"].number();
    const Parts<> slots(_treasureBox, "box");
    practice.treasureBoxBox.assign(slots.begin(), slots.end());
}

void PracticeSugoroku::config(const BoardSquares& squares)
{
    _titleBox->addChild(create("PracticeTitle" + practiceTypeOf(PracticeConfig::instance().practiceType).number));
    setRest(rollsOfBoard);
    _kindAry = statusKindsOfPool(_reply);
    _statusBox->show(_kindAry);

    on(Event::Tap, {this, &PracticeSugoroku::onTap});
    _lawn->on(Event::Press, {this, &PracticeSugoroku::onPressField});
    _diceBtn->on(Event::Tap, {this, &PracticeSugoroku::onTapDiceBtn});
    _cardBtn->onExecute({this, &PracticeSugoroku::onTapCardBtn});
    _box->init(_reply, squares, {this, &PracticeSugoroku::onCompleteLoad});
}

void PracticeSugoroku::onCompleteLoad()
{
    _waiting = true;
    SocialSound::instance().onPlaySound("sugoroku");
    _onReady();
}

void PracticeSugoroku::setRest(int rest)
{
    _rest = rest;
    _restTxt->setText(rest);
}

void PracticeSugoroku::playEffect(const char* name, QPointF place)
{
    const Ref<Clip> effect = create(name);
    effect->setPosition(place.x(), place.y());
    effect->setTouchable(false);
    addChild(effect);
}

// Rolling and moving

void PracticeSugoroku::onPressField()
{
    if (_waiting)
        _box->onStartDrag();
}

void PracticeSugoroku::onTap()
{
    _box->onSpeedUp();
    if (_duelPanel)
        _duelPanel->onSkipStatusUp();
}

void PracticeSugoroku::onTapDiceBtn()
{
    if (_waiting)
        roll({});
}

void PracticeSugoroku::roll(std::optional<int> value)
{
    _waiting = false;
    playEffect("DiceEffect", {_diceBtn->x(), _diceBtn->y()});
    _box->chase();
    _diceBtn->gotoAndStop(1);
    _dice->onExecute({this, &PracticeSugoroku::onCompleteShakeDice}, value);
    setRest(_rest - 1);
}

void PracticeSugoroku::onCompleteShakeDice(int value)
{
    _box->move(value, {this, &PracticeSugoroku::onPassStart}, {this, &PracticeSugoroku::onCompleteMove});
}

void PracticeSugoroku::onPassStart()
{
    if (!std::exchange(_goRound, true))
        playEffect("PracticeEffect20", stageCentre);
}

void PracticeSugoroku::onCompleteMove()
{
    showDiceBtn(true);
    after(beforeEvent, {this, &PracticeSugoroku::onStopGrid});
}

void PracticeSugoroku::showDiceBtn(bool visible)
{
    _diceBtn->setVisible(visible);
    visible ? _diceBtn->play() : _diceBtn->gotoAndStop(1);
}

// The squares

void PracticeSugoroku::onStopGrid()
{
    const BoardSquare square = _box->squareReached();
    if (square.kind == "start")
        return onStopGridStart();
    const bool coach = isCoachKind(square.kind);
    if (const QString kindBase = coach ? square.upKind : square.kind; isStatusKind(kindBase))
        return onStopGridStatus(kindBase, coach);
    if (square.kind == "card" || square.kind == "gift")
        addChild(_itemBox);
    openEvent(eventOf(square.kind));
}

void PracticeSugoroku::onStopGridStart()
{
    _waiting = true;
    playEffect("PracticeEffect30", stageCentre);
    PracticeConfig::instance().stepStart = true;
    setRest(_rest + 1);
}

void PracticeSugoroku::onStopGridStatus(const QString& kindBase, bool coach)
{
    PracticeStatus& panel = _statusBox->panelFor(kindBase);
    _duelPanel = &panel;
    _statusBox->addChild(&panel); // its value swells over its neighbours
    SquareStop stop;
    stop.kindBase = kindBase;
    stop.kind = panel.key();
    stop.coach = coach;
    stop.statusMc = &panel;
    stop.onFalse = {&*_box, &BoardField::onFalseBackGround};
    stop.onTrue = {&*_box, &BoardField::onTrueBackGround};
    stop.onExecuteStatusUp = {this, &PracticeSugoroku::onExecuteStatusUp};
    SocialInfo::instance().screen().holdPicture();
    openEvent("PracticeStatusUp", stop);
}

void PracticeSugoroku::openEvent(const QString& name, SquareStop stop)
{
    const Ref<SquareEvent> event = create<SquareEvent>(name);
    if (!event)
        return onReturnSugoroku(0);
    showDiceBtn(false);
    _box->stopBackGround();
    showInEventLayer(event);
    stop.info = _reply;
    stop.onReturn = {this, &PracticeSugoroku::onReturnSugoroku};
    event->init(stop);
}

void PracticeSugoroku::onExecuteStatusUp(const QString& kind, int up, const Handler<>& callback)
{
    _fever->setVisible(up > feverAbove);
    Value& gained = PracticeConfig::instance().plusStatusPoint;
    gained.set(kind, gained[kind].integer() + up);
    _duelPanel->countIn(up, callback);
}

void PracticeSugoroku::onReturnSugoroku(int plus)
{
    _waiting = true;
    if (_duelPanel)
        SocialInfo::instance().screen().holdPicture();
    closeEventLayer();
    if (std::exchange(_duelPanel, nullptr)) {
        _fever->setVisible(false);
        _box->token().takeAvatarBack();
        SocialSound::instance().onPlaySound("sugoroku");
    }
    showDiceBtn(true);
    _dice->play();
    _box->playBackGround();
    addChildAt(_itemBox, childIndex(_titleBox));
    setRest(_rest + plus);
    confirmRest();
}

void PracticeSugoroku::confirmRest()
{
    if (_rest > 0)
        return;
    _waiting = false;
    showDiceBtn(false);
    _dice->stop();
    _end.show<BoardEnd>().init({this, [this](const Value& reply) { _onFinishPractice(reply, _kindAry); }});
}

void PracticeSugoroku::showInEventLayer(Screen* screen)
{
    _movie = screen;
    _movieBox->addChild(screen);
}

void PracticeSugoroku::closeEventLayer()
{
    if (const Ref<Screen> movie = std::exchange(_movie, nullptr))
        movie->remove();
    _movieBox->removeChildren();
}

// The cards

void PracticeSugoroku::onTapCardBtn()
{
    if (!_waiting)
        return;
    if (PracticeConfig::instance().userCard.size() == 0)
        return tell("カードを所持しておりません。");
    _waiting = false;
    const Ref<PracticeUseCard> cards = create<PracticeUseCard>();
    showInEventLayer(cards);
    cards->init({this, &PracticeSugoroku::returnSugorokuFromUseCard}, {this, &PracticeSugoroku::useCardStatus},
        {this, &PracticeSugoroku::useCardStep}, _kindAry);
    cards->setOpacity(0);
    SocialInfo::instance().onFadeIn(cards);
}

void PracticeSugoroku::returnSugorokuFromUseCard()
{
    SocialInfo::instance().onFadeOut(_movie, {this, &PracticeSugoroku::closeCards});
}

void PracticeSugoroku::closeCards()
{
    _waiting = true;
    closeEventLayer();
}

void PracticeSugoroku::useCardStep(int step)
{
    closeCards();
    roll(step);
}

void PracticeSugoroku::useCardStatus(const QString& kind)
{
    closeCards();
    _statusBox->show({kind});
    _box->replaceSquares(coachSquares(_box->squares(), PracticeConfig::instance().practiceType, kind));
}
