#include "classes/practice/sugoroku/PracticeStatusUp.h"

#include "base/Lot.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/practice/PracticeTypeCard.h"
#include "classes/practice/sugoroku/SquareLots.h"
#include "info/PracticeConfig.h"
#include "runtime/Tween.h"
#include "social/Points.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"

static const SymbolClass<PracticeStatusUp> symbol("PracticeStatusUp");

namespace {

constexpr std::array commentAry{"私が相手だ。", "俺が相手だー", "さあ、勝負だ！", "俺を倒せるかな？",
    "私を倒せるかな？", "俺を誰だと思ってるんだー", "フっ。。。若造が", "お前は既に負けている。。。",
    "俺とやろうってのかい？", "俺とやるには１０年早い！", "負ける気がしないな。。。", "私に勝てるかな？",
    "俺に勝てるかな？"};
constexpr std::array resultPanels{"PracticeJankenDraw", "PracticeJankenWin", "PracticeJankenLose"}; // by outcome

constexpr QSizeF titleSize{312, 66};
constexpr QSizeF opponentSize{200, 200};
constexpr QSizeF coachIconSize{80, 80};
constexpr QPointF panelMiddle{46, 56};
constexpr int belowHandsFrame = 2;
constexpr double avatarScale = 0.8;
constexpr int determinedFace = 1;

constexpr Seconds beat = 0.5s;
constexpr Seconds outcomeTime = 2s;
constexpr Seconds flightTime = 0.3s;

QString backgroundOf(const QString& kindBase)
{
    const qsizetype group = QStringList{"sta_", "std_", "stk_", "stm_"}.indexOf(kindBase.left(4));
    return QString("MovieBackGround%1").arg(std::max<qsizetype>(group, 0));
}

const PracticeType& chosenType()
{
    return practiceTypeOf(PracticeConfig::instance().practiceType);
}

// Moves an object in from beyond the stage: from the left for a side of -1, from the right for 1.
void rushIn(DisplayObject* object, int side)
{
    const double x = object->x();
    object->setX(x + side * 400);
    tween(object, flightTime, {.x = x});
}

// Moves an object off the stage: to the left for a side of -1, to the right for 1.
void flyAway(DisplayObject* object, int side, double turn)
{
    tween(object, flightTime,
        {.x = object->x() + side * 1000, .y = object->y() - 100, .rotation = side * turn, .ease = Ease::Linear});
}

void bump(DisplayObject* panel)
{
    const double x = panel->x(), y = panel->y();
    tween(panel, 0.1s, {.x = x - 5, .y = y - 5, .scale = 1.1, .ease = Ease::Linear});
    tween(panel, 0.1s, {.x = x, .y = y, .scale = 1, .ease = Ease::Linear, .delay = 0.2s});
}

} // namespace

void PracticeStatusUp::init(const SquareStop& stop)
{
    _stop = stop;
    SocialSound::instance().onPlaySound("picup");
    _backBox->addChild(SocialInfo::instance().getClassFromPracticeMovie(backgroundOf(stop.kindBase)));
    showLibraryPicture(_titleBox, "Text_" + stop.kindBase, titleSize);
    _coachTag->setVisible(stop.coach);
    _gain->setVisible(false);
    _commentTxt->setText(commentAry[size_t(drawLot(int(commentAry.size())))]);
    if (stop.coach)
        meetCoach();
    else
        selectCardPlayer();
    showOffer();
    showAvatar();
    rushIn(_charaBox, -1);
    rushIn(_cardBox, 1);
    stop.onFalse();

    _gBtn->onExecute({this, [this] { onTapJankenBtn(Hand::Rock); }});
    _cBtn->onExecute({this, [this] { onTapJankenBtn(Hand::Scissors); }});
    _pBtn->onExecute({this, [this] { onTapJankenBtn(Hand::Paper); }});
}

void PracticeStatusUp::showOffer()
{
    const PracticeConfig& practice = PracticeConfig::instance();
    _rates = computeRate(practice.wins, practice.stepStart, practice.stepCount);
    _winsTxt->setText(practice.wins);
    _rateWinTxt->setText(QString::number(_rates.win));
    _rateDrawTxt->setText(QString::number(_rates.draw));
    _rateLoseTxt->setText(QString::number(_rates.lose));
}

// Takes the avatar from the token; the board puts it back afterwards.
void PracticeStatusUp::showAvatar()
{
    Avatar* const avatar = PracticeConfig::instance().avatar;
    if (!avatar)
        return;
    _charaBox->addChild(avatar);
    avatar->setPosition(0, 0);
    avatar->setScaleX(-avatarScale);
    avatar->setScaleY(avatarScale);
    avatar->changeFace(determinedFace);
}

void PracticeStatusUp::selectCardPlayer()
{
    PracticeConfig& practice = PracticeConfig::instance();
    const Value player = drawItem(practice.cardPlayerAry);
    _nameTxt->setText(player["name"]);
    _cardBox->setVisible(!player.isNothing());
    _bubble->setVisible(!player.isNothing());
    if (player.isNothing())
        return;
    showDataPicture(_pictureBox, player["filename"].text(), opponentSize);
    showPosition(_posBox, player["position"].integer());
    showLibraryPicture(_flagBox, player["country"].text());
    addToTally(practice.plusCardPlayer, player["bid"]);
}

void PracticeStatusUp::meetCoach()
{
    _nameTxt->setText("コーチ");
    showCoach(_pictureBox, chosenType(), opponentSize);
    showLibraryPicture(_flagBox, chosenType().coachCountry);
}

void PracticeStatusUp::onTapJankenBtn(Hand my)
{
    if (_result) // a second hand, tapped while the first one's button sprang back
        return;
    const Hand op = Hand(drawLot(3));
    _outcome = judgeJanken(my, op);
    countStreak();
    takeGain();

    for (Clip* const part : std::initializer_list<Clip*>{_bubble, _coachTag, _hands, _spinner, _vs})
        part->setVisible(false);
    _offer->gotoAndStop(belowHandsFrame);
    _leftBox->addChild(_myHand = create("PracticeJanken"));
    _rightBox->addChild(_opHand = create("PracticeJanken2"));
    call("PracticeJan");
    after(beat, {this, [this] { call("PracticeKen"); }});
    after(2 * beat, {this, [=, this] { showHands(my, op); }});
    after(outcomeTime, {this, &PracticeStatusUp::showOutcome});
    after(outcomeTime + flightTime, {this, &PracticeStatusUp::executeStatusUp});
}

void PracticeStatusUp::countStreak()
{
    PracticeConfig& practice = PracticeConfig::instance();
    if (_outcome == Outcome::Win)
        ++practice.wins;
    else if (_outcome == Outcome::Lose)
        practice.maxWins = std::max(practice.maxWins, std::exchange(practice.wins, 0));
    SocialInfo::instance().userTable->set({{"wins", practice.wins}});
}

void PracticeStatusUp::takeGain()
{
    PracticeConfig& practice = PracticeConfig::instance();
    const bool withFriend = practice.hasFriend() && practice.friendStatus.contains(_stop.kindBase);
    const GainFactors factors{
        .friendPercent = withFriend ? practice.friendRate + convertFriendPoint(practice.friendCount) : 0,
        .coach = _stop.coach,
        .practiceRate = practice.satelightRate,
        .rate = _rates.of(_outcome),
    };
    const GainRange range = convertPoint(int(practice.menuLevel[_stop.kind].integer()), _outcome);
    const DuelGain gain = computeGain(range.draw(), factors);
    practice.plusMenuLevel.set(_stop.kind, practice.plusMenuLevel[_stop.kind].integer() + gain.menuPoints);
    _up = gain.up;
    showAccount(factors, gain, withFriend);
}

void PracticeStatusUp::showAccount(const GainFactors& factors, const DuelGain& gain, bool withFriend)
{
    _result = create(resultPanels[size_t(_outcome)]);
    _result->part<TextField>("pointTxt").setText(gain.points);
    _result->part<TextField>("rateTxt").setText(QString::number(factors.rate));
    _result->part("friend").setVisible(withFriend);
    _result->part<TextField>("friend.txt").setText(QString::number(factors.friendPercent) + "%");
    _result->part("coachIcon").setVisible(factors.coach);
    if (factors.coach)
        showCoach(&_result->part("coachIcon.box"), chosenType(), coachIconSize);
    if (_outcome == Outcome::Win)
        _result->part<TextField>("winsTxt").setText(PracticeConfig::instance().wins);
    _gainTxt->setText(QString("+%1").arg(gain.up));
}

void PracticeStatusUp::call(const QString& symbol)
{
    _callBox->removeChildren();
    _callBox->addChild(create(symbol));
}

void PracticeStatusUp::showHands(Hand my, Hand op)
{
    call("PracticePon");
    _myHand->part("main").gotoAndStop(int(my) + 1);
    _opHand->part("main").gotoAndStop(int(op) + 1);
}

void PracticeStatusUp::showOutcome()
{
    _callBox->removeChildren();
    _offer->setVisible(false);
    const Ref<Clip> holder = create("PracticeJankenMove");
    holder->part("box").addChild(_result);
    _resultBox->addChild(holder);
    flyAway(_leftBox, -1, 800);
    flyAway(_rightBox, 1, 800);
    flyAway(_cardBox, 1, 0);
}

void PracticeStatusUp::executeStatusUp()
{
    _gain->setVisible(true);
    _gain->gotoAndPlay(1);
    _lifted.lift(_gain);
    const QPointF goal = _stop.statusMc ? _stop.statusMc->toStage(panelMiddle) : QPointF(_gain->x(), 0);
    tween(_gain, 0.15s,
        {.x = goal.x(), .y = goal.y(), .scale = 0.2, .opacity = 0.5, .ease = Ease::Linear, .delay = 0.8s},
        {this, &PracticeStatusUp::onGainArrived});
}

void PracticeStatusUp::onGainArrived()
{
    _gain->setVisible(false);
    if (_stop.statusMc)
        bump(_stop.statusMc);
    _stop.onExecuteStatusUp(_stop.kind, _up, {this, &PracticeStatusUp::onCompleteStatusUp});
}

void PracticeStatusUp::onCompleteStatusUp()
{
    _stop.onTrue();
    _stop.onReturn(0);
}
