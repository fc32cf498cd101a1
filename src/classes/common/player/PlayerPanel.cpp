#include "classes/common/player/PlayerPanel.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "runtime/Library.h"

static const SymbolClass<PlayerPanel> symbol("PlayerPanel");

PlayerPanel::PlayerPanel()
{
    _charaBox->addChild(_avatar);
    _main->setTouchable(false);
}

void PlayerPanel::init(const Value& player)
{
    removeAvatar();
    _player = player;
    const int position = int(player["position"].integer());
    markOwn(*_main, isOwnMember(player));
    _nameTxt->setText(player["name"]);
    showPosition(_posBox, position);
    _statusMc->show(onConvertStatus(position, player["status"]));
}

void PlayerPanel::onExecute(Handler<> action, TapLimit limit)
{
    _main->setTouchable(true);
    _main->onExecute(std::move(action), limit);
}

void PlayerPanel::loadAvatar(const Handler<>& onComplete)
{
    _avatar->init({this, onComplete}, _player);
}
