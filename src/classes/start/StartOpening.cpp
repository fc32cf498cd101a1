#include "classes/start/StartOpening.h"

#include "social/SocialInfo.h"

static const SymbolClass<StartOpening> symbol("StartOpening");

constexpr Seconds greetingDelay = 0.2s;
constexpr Seconds tapDelay = 2.2s;

void StartOpening::init(Handler<> nextPage)
{
    _nextPage = std::move(nextPage);
    _prompt->setVisible(false);
    after(greetingDelay, {this, &StartOpening::greet});
    after(tapDelay, {this, &StartOpening::awaitTap});
}

void StartOpening::greet()
{
    _secretary->onSpeak("ようこそ！ピッチフィエスタの世界へ。\nまずは、あなたの分身である「アバター」作りましょう！");
}

void StartOpening::awaitTap()
{
    _prompt->setVisible(true);
    SocialInfo::instance().stage()->on(Event::Tap, {this, [this] { _nextPage(); }});
}
