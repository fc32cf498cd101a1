#include "classes/ground/pitch/GroundDrill.h"

#include "base/Lot.h"
#include "classes/ground/pitch/DepthOrder.h"
#include "qn/util/LoadChain.h"
#include "runtime/Clock.h"

namespace {

struct Kind {
    const char* clip;
    const char* balloon;
    const char* cones;
};

constexpr Kind kinds[] = {
    {"GroundAvatarRunning", "GroundHeadDash", "GroundCornRunning"},
    {"GroundAvatarShoot", "GroundHeadShoot", "GroundCornShoot"},
    {"GroundAvatarHeading", "GroundHeadClear", "GroundCornHeading"},
};

constexpr QPointF balloonPlace(595, 151);
constexpr Seconds orderInterval = 0.2s;

} // namespace

void GroundDrill::init()
{
    const Kind& kind = kinds[drawLot(std::size(kinds))];
    _clipSymbol = kind.clip;
    const Ref<Clip> balloon = create(kind.balloon);
    balloon->setPosition(balloonPlace.x(), balloonPlace.y());
    addChild(balloon);
    addChild(create(kind.cones));
    setTouchable(false);
}

void GroundDrill::loadPlayers(const Value& players)
{
    const Value records = players.packed();
    while (std::ssize(_clips) < records.size())
        _runners->addChild(_clips.emplace_back(create<DrillClip>(_clipSymbol)));
    loadInTurn(records.size(),
        {this, [=, this](int i, const Handler<>& next) { _clips[size_t(i)]->load(records[i], next); }},
        {.onCompleteAll = {this, &GroundDrill::start}});
}

void GroundDrill::setPaused(bool paused)
{
    _paused = paused;
    if (_started && !paused)
        addChild(_runners);
    else
        _runners->removeFromParent();
}

// Starts the players, spread evenly over one round.
void GroundDrill::start()
{
    for (int i = 0; const Ref<DrillClip>& clip : _clips)
        clip->gotoAndPlay(std::max(1, clip->frameCount() * i++ / int(_clips.size())));
    orderPlayers();
    every(orderInterval, {this, &GroundDrill::orderPlayers});
    _started = true;
    setPaused(_paused);
}

void GroundDrill::orderPlayers()
{
    orderByDepth(*_runners, _clips, [](const Ref<DrillClip>& clip) { return clip->depth(); });
}
