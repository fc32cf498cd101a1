#include "classes/city/gacha/GachaMovie.h"

#include "runtime/Library.h"
#include "sound/SocialSound.h"

static const SymbolClass<GachaMovie> symbol("GachaMovie");

constexpr int startFrame = 2;
constexpr int handleTurns = 27; // frames of the inner clip
constexpr int capsuleDrops = 48;

void GachaMovie::start(GachaKind::Look look, Handler<> onFinish)
{
    _body->gotoAndStop(look);
    _main->atFrame(handleTurns, {this, [] { SocialSound::instance().onPlaySe("gacha"); }});
    _main->atFrame(capsuleDrops, {this, [] { SocialSound::instance().onPlaySe("button2"); }});
    atFrame(frameCount(), std::move(onFinish));
    gotoAndPlay(startFrame);
    _main->play();
}
