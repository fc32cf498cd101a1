#include "classes/ground/pitch/GroundPitch.h"

#include "base/Lot.h"
#include "base/Trace.h"
#include "classes/common/library/DataPicture.h"
#include "classes/ground/pitch/GroundDance.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundPitch> symbol("GroundPitch");

namespace {

constexpr QPointF eventPlace(550, 400);
constexpr QPointF signPlace(580, 330);
constexpr QSizeF coachSize(80, 90);

enum SignFrame { Waiting = 1, Playing, Resting, Over };

SignFrame signFrame(MatchProgress progress)
{
    switch (progress) {
    case MatchProgress::FirstHalf:
    case MatchProgress::SecondHalf: return Playing;
    case MatchProgress::HalfTime: return Resting;
    case MatchProgress::Finished: return Over;
    default: return Waiting;
    }
}

} // namespace

void GroundPitch::init(const Value& reply)
{
    showDataPicture(_cBox, reply["head"]["filename"].text(), coachSize);
    if (showEvent(reply["events"]) || showSign(progressOf(reply["galaxy"]), progressOf(reply["champions"])))
        return;
    _players = reply["players"];
    _drill = &_activity.show({}, make<GroundDrill>());
    _drill->init();
}

void GroundPitch::loadPlayers()
{
    if (_drill)
        _drill->loadPlayers(_players);
}

void GroundPitch::setPaused(bool paused)
{
    if (_drill)
        _drill->setPaused(paused);
}

bool GroundPitch::showEvent(const Value& events)
{
    for (const char* event : {"calcio", "opening_game", "all_star"})
        trace(QString("%1 : %2").arg(event, events[event].text()));
    const bool openingGame = events["opening_game"].truth();
    if (events["calcio"].truth())
        showDance();
    else if (events["all_star"].truth() && (!openingGame || drawLot(2) == 0))
        showAllStar();
    else if (openingGame)
        put(create("GroundOpeningGame"), eventPlace);
    else
        return false;
    return true;
}

bool GroundPitch::showSign(MatchProgress league, MatchProgress cup)
{
    trace(QString("progress    : %1").arg(qint64(league)));
    trace(QString("cc_progress : %1").arg(qint64(cup)));
    const bool leagueIsAhead = league == MatchProgress::Preparation || league == MatchProgress::Announced;
    if (signFrame(leagueIsAhead ? cup : league) == Waiting)
        return false;
    const Ref<Clip> sign = create("GroundSecretaryMini");
    sign->part("league").gotoAndStop(signFrame(league));
    sign->part("champ").gotoAndStop(signFrame(cup));
    put(sign, signPlace);
    return true;
}

void GroundPitch::showDance()
{
    GroundDance& dance = _activity.show<GroundDance>();
    dance.setPosition(eventPlace.x(), eventPlace.y());
    dance.main->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::event); }});
    dance.init();
}

void GroundPitch::showAllStar()
{
    const Ref<ButtonMotion> allStar = create<ButtonMotion>("GroundAllStar");
    allStar->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::allstar); }});
    put(allStar, eventPlace);
}

void GroundPitch::put(DisplayObject* object, QPointF place)
{
    object->setPosition(place.x(), place.y());
    addChild(object);
}
