#include "classes/practice/sugoroku/PracticeStatus.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/practice/PracticeKinds.h"
#include "info/PracticeConfig.h"
#include "runtime/Library.h"
#include "runtime/Tween.h"
#include "sound/SocialSound.h"

static const SymbolClass<PracticeStatus> symbol("PracticeStatus");

namespace {

constexpr int fastestStep = 3; // frames
constexpr int incrementsWhenSkipped = 1000;
constexpr Seconds pauseAfterCount = 0.2s;
constexpr QPointF effectPlace(44, 75);
constexpr double swollen = 3;

int framesOfStep(int up)
{
    return up < 200 ? 20 : up < 500 ? 10 : up < 800 ? 6 : fastestStep;
}

Seconds swellTime(int framesOfStep)
{
    return framesOfStep == fastestStep ? 0.05s : 0.12s;
}

} // namespace

void PracticeStatus::init(const QString& kind)
{
    _key = kindName(kind);
    showLibraryPicture(_iconBox, "i" + kind);
    _friendMark->setVisible(PracticeConfig::instance().friendStatus.contains(kind));
    show();
}

void PracticeStatus::show()
{
    const PracticeConfig& practice = PracticeConfig::instance();
    _statusTxt->setText(std::min<qint64>(practice.status[_key].integer(), practice.maxStatus));
    const double share = std::clamp(practice.statusPoint[_key].number() / pointsOfStep, 0.0, 1.0);
    QRectF filled = _meter->childAt(0)->boundsInParent();
    filled.setWidth(filled.width() * share);
    _meter->setWindow(filled);
    _meter->setVisible(share > 0);
}

void PracticeStatus::countIn(int up, Handler<> onComplete)
{
    _left = std::max(up, 0);
    _framesOfStep = framesOfStep(up);
    _skipped = false;
    _onComplete = std::move(onComplete);
    on(Event::Frame, {this, &PracticeStatus::upStatus});
}

void PracticeStatus::upStatus()
{
    if (_celebrating)
        return;
    for (int i = _skipped ? incrementsWhenSkipped : 1; i > 0 && _left > 0; --i)
        countOnce();
    show();
    if (_left > 0)
        return;
    off(Event::Frame);
    after(pauseAfterCount, std::exchange(_onComplete, {}));
}

void PracticeStatus::countOnce()
{
    PracticeConfig& practice = PracticeConfig::instance();
    const double increment = std::min(double(pointsOfStep) / _framesOfStep, _left);
    _left -= increment;
    const double points = practice.statusPoint[_key].number() + increment;
    const bool rises = points >= pointsOfStep;
    practice.statusPoint.set(_key, rises ? points - pointsOfStep : points);
    if (!rises)
        return;
    practice.status.set(_key, practice.status[_key].integer() + 1);
    if (!_skipped)
        celebrateStep();
}

void PracticeStatus::celebrateStep()
{
    const PracticeConfig& practice = PracticeConfig::instance();
    const bool isMax = practice.status[_key].integer() >= practice.maxStatus;
    for (const char* name : {"PracticeStatusUpEffect", isMax ? "PracticeLevelMax" : "PracticeLevelUp"}) {
        const Ref<Clip> effect = create(name);
        effect->setPosition(effectPlace.x(), effectPlace.y());
        addChildAt(effect, childIndex(_valueMc));
    }
    SocialSound::instance().onPlaySe("pon2");
    _celebrating = true;
    tween(_valueMc, swellTime(_framesOfStep), {.scale = swollen, .ease = Ease::Linear},
        {this, &PracticeStatus::onCompleteSwell});
}

void PracticeStatus::onCompleteSwell()
{
    tween(_valueMc, swellTime(_framesOfStep), {.scale = 1, .ease = Ease::Linear, .delay = 0.03s},
        {this, [this] { _celebrating = false; }});
}
