#include "classes/common/abroad/AbroadList.h"

#include "classes/common/abroad/AbroadDetail.h"
#include "classes/common/abroad/AbroadExecute.h"
#include "social/SocialInfo.h"

static const SymbolClass<AbroadList> symbol("AbroadList");

constexpr int perPage = 3;
constexpr QPointF firstEntry(262, 272); // its centre
constexpr double entryPitch = 306;

void AbroadList::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    call("readAbroadList", {}, {this, &AbroadList::onSuccessRead});
}

void AbroadList::onSuccessRead(const Value& reply)
{
    _onReady();
    _ticketNum = reply["ticket_count"].integer();
    _countTxt->setText(reply["ticket_count"].text() + "枚");
    _goods = reply["goods"].packed();
    _pager->init({.count = _goods.size(), .perPage = perPage, .onMake = {this, &AbroadList::makeEntry}});
    _secretary->setTouchable(false);
    _secretary->onSpeak("ここでは、留学申請を行えます。留学は、選手を大幅に成長させる事ができます。");
}

void AbroadList::makeEntry(int i, Container* page)
{
    const Ref<ButtonMotion> entry = create<ButtonMotion>("AbroadEntry");
    entry->setPosition(firstEntry.x() + entryPitch * (i % perPage), firstEntry.y());
    entry->onExecute({this, [=, this] { openDetail(i); }}, SwipePager::tapLimit);
    entry->part<AbroadCard>("card").fields.showCard(_goods[i]);
    page->addChild(entry);
}

void AbroadList::openDetail(int i)
{
    SocialInfo& info = SocialInfo::instance();
    if (_goods[i]["price"].integer() > _ticketNum)
        return tell("チケットが足りません。");
    _detail.show<AbroadDetail>({.replaces = {_pages}, .menu = MenuLayout{.returnX = info.menu->returnBtn->x()}})
        .init(_goods[i], {this, [=, this] { start(i); }});
}

void AbroadList::start(int i)
{
    _game.show<AbroadExecute>({.place = SubScreen::Stage, .replaces = {this}, .menu = MenuLayout()})
        .init(_goods[i], _onReturn);
}
