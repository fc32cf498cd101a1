#include "classes/main/Tutorial.h"

#include "social/SocialInfo.h"
#include "social/UserTable.h"

#include <iterator>

static const SymbolClass<Tutorial> symbol("Tutorial");

namespace {

struct Page {
    const char* symbol;
    const char16_t* line;
};

constexpr Page pages[] = {
    {"Tutorial1",
        u"まずは、練習をして能力を上げましょう。監督がスタメン発表時間にスタメンを発表します。"
        u"スタメンに選ばれたら、チーム情報を確認して、試合開始時間までに準備をしましょう。"},
    {"Tutorial2",
        u"試合は、時間がきたら自動で行われます。"
        u"試合は、選手を動かす事はできませんが、育て方により動きが変化していきます。"
        u"ムービーを観戦してコメントなどを残しましょう！"},
    {"Tutorial3",
        u"留学やスキルを装備する事で大幅に成長させる事ができます。"
        u"その他、試合用のアイテムなどでも成長しますので試してみて下さい。"},
    {"Tutorial4",
        u"１００万通り以上のファッションアバターを楽しめます。"
        u"また、アバターに限らず、ピチフィエは全ての機能を課金無しに遊ぶ事ができる安心設計です。"},
    {"Tutorial5",
        u"ピチフィエでは、その他たくさんの楽しめる機能があります。"
        u"詳細は、「街」の「ヘルプセンター」をご確認下さい。"},
};

constexpr int nextLook = 1;
constexpr int startLook = 2; // of the button that leads on

} // namespace

void Tutorial::init(Handler<> startGame)
{
    _startGame = std::move(startGame);
    _pager->init({.count = int(std::size(pages)),
        .onMake = {this, [](int i, Container* page) { page->addChild(create(pages[i].symbol)); }},
        .onTurned = {this, &Tutorial::onCompleteChangePage}});
    _leftBtn->setVisible(false);
    _leftBtn->on(Event::Tap, {this, &Tutorial::onTapLeft});
    _rightBtn->on(Event::Tap, {this, &Tutorial::onTapRight});
    after(0.2s, {this, &Tutorial::speak});
}

// If the device can't store that the tutorial is over, the tutorial is shown again next time. That must not keep the
// user from playing.
void Tutorial::onTapRight()
{
    if (!isLastPage())
        return _pager->onTapRight();
    if (_rightBtn->currentFrame() != startLook) // a double tap on the previous page: the last one is still sliding in
        return;
    _leftBtn->setTouchable(false);
    _rightBtn->setTouchable(false);
    SocialInfo::instance().userTable->set({{"tutorial", 0}});
    _startGame();
}

void Tutorial::onCompleteChangePage()
{
    _leftBtn->setVisible(_pager->page() > 0);
    _rightBtn->gotoAndStop(isLastPage() ? startLook : nextLook);
    speak();
}

void Tutorial::speak()
{
    _secretary->onSpeak(QString::fromUtf16(pages[_pager->page()].line));
}
