#include "classes/common/maker/InputUserData.h"

#include "base/Position.h"
#include "classes/common/library/ChosenMark.h"
#include "classes/common/library/LibraryPicture.h"
#include "runtime/Tween.h"

static const SymbolClass<InputUserData> symbol("InputUserData");

constexpr int firstPosition = 0;
constexpr double arrivingScale = 5; // of the marker
constexpr Seconds arrivalTime = 0.3s;

void InputUserData::init(NewPlayer& player, const Setup& setup)
{
    _player = &player;
    _avatarBox->show(player.look);
    _nameTxt->setText(player.uname);
    _circle->setTouchable(false);
    for (int position = firstPosition; position <= goalkeeperPosition; ++position)
        buttonOf(position).onExecute({this, [=, this] { onTapPosBtn(position); }});
    _nextTxt->setText(setup.nextCaption);
    _remakeBtn->onExecute(setup.onRemake);
    _nextBtn->onExecute(setup.onNext);
    choose(player.position);
}

ButtonMotion& InputUserData::buttonOf(int position) const
{
    return part<ButtonMotion>(QString::asprintf("pos%02dBtn", position));
}

void InputUserData::choose(int position)
{
    markChosen(buttonOf(_player->position), false);
    _player->position = position;
    ButtonMotion& button = buttonOf(position);
    markChosen(button, true);
    _circle->setPosition(button.x(), button.y());
    showPosition(_posBox, position);
}

void InputUserData::onTapPosBtn(int position)
{
    choose(position);
    _circle->setScale(arrivingScale);
    _circle->setOpacity(0);
    tween(_circle, arrivalTime, {.scale = 1, .opacity = 1, .ease = Ease::Linear});
    _avatarBox->cheer();
}
