#include "classes/common/cheer/CheerScreen.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "qn/ui/TouchArea.h"
#include "qn/util/DateUtil.h"
#include "qn/util/LoadChain.h"
#include "runtime/Tween.h"

#include <algorithm>

static const SymbolClass<CheerScreen> symbol("CheerScreen");

constexpr int cellsInColumn = 4;
constexpr QSizeF cellPitch(293, 59);
constexpr double avatarScale = 0.23;
constexpr double roundingSlack = 1e-9; // 0.57 * 100 is just below 57

static double staminaOf(const Value& stamems)
{
    double sum = 0;
    for (const Value& member : stamems)
        sum += member["strength"].number();
    const auto count = std::ranges::distance(stamems);
    return count > 0 ? std::clamp(sum / double(count), 0.0, 1.0) : 0;
}

void CheerScreen::init(const QString& command, Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(std::move(onReturn));
    call(command, {}, {this, &CheerScreen::onSuccessCheer});
}

void CheerScreen::onSuccessCheer(const Value& reply)
{
    _onReady();
    for (const Value& player : reply["players"])
        addCell(player);
    scrollCells();
    showStamina(reply["stamems"]);
    loadInTurn(int(_avatars.size()), {this, &CheerScreen::loadAvatar}, {.pause = untilNextFrame});
}

void CheerScreen::addCell(const Value& player)
{
    const int index = _players.size();
    const int column = index / cellsInColumn;
    const Ref<Clip> cell = create("CheerCharacter");
    cell->setPosition(column * cellPitch.width(), index % cellsInColumn * cellPitch.height());
    markOwn(*cell, isOwnPlayer(player["name"].text()));
    cell->part<TextField>("nameTxt").setText(player["name"]);
    cell->part<TextField>("dateTxt").setText(DateUtil::getHM(player["date"].text()));
    showPosition(cell->find("posBox"), player["position"].integer());
    _cells->addChild(cell);

    const Ref<AvatarMini> avatar = make<AvatarMini>();
    avatar->setScale(avatarScale);
    cell->part<>("charaBox").addChild(avatar);
    _avatars.push_back(avatar);
    _players.append(player);
}

// Lets the user scroll sideways when the columns don't fit the window.
void CheerScreen::scrollCells()
{
    const QRectF all = _box->window().united(_cells->bounds());
    const double overflow = all.right() - _box->window().right();
    const Ref<TouchArea> area = make<TouchArea>();
    area->cover(all);
    _cells->addChildAt(area, 0);
    _scroll = make<DragScroll>(_cells, QRectF(-overflow, 0, overflow, 0), _leftBtn, _rightBtn);
}

void CheerScreen::showStamina(const Value& stamems)
{
    const double per = staminaOf(stamems);
    _perTxt->setText(int(per * 100 + roundingSlack));
    _bar->setScaleX(0);
    tween(_bar, 1s, {.scaleX = per, .delay = 0.3s});
}

void CheerScreen::loadAvatar(int i, const Handler<>& next)
{
    _avatars[size_t(i)]->init({this, next}, _players[i]);
}
