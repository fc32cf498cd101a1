#include "classes/common/fashion/FittingRoom.h"

namespace {

enum SwitchFrame { WearShown = 1, AccessoriesShown = 2 };

bool isAccessory(const QString& key)
{
    return FashionPicker::accessoryKeys().contains(key);
}

} // namespace

void FittingRoom::enter(const Commands& commands, Handler<> onReady, Handler<> onReturn)
{
    _commands = commands;
    _picker->init({this, &FittingRoom::openList}, _avatarBox);
    _switchBtn->onExecute({this, &FittingRoom::onTapSwitchBtn});
    _returnBtn->onExecute(onReturn);
    read(std::move(onReady), std::move(onReturn));
}

void FittingRoom::read(Handler<> onDrawn, Handler<> onFail)
{
    call(_commands.readWear, {}, {this, [=, this](const Value& reply) { onSuccessRead(reply, onDrawn); }},
        std::move(onFail));
}

void FittingRoom::readItems()
{
    call(_commands.readWear, {}, {this, &FittingRoom::takeItems});
}

void FittingRoom::onSuccessRead(const Value& reply, const Handler<>& onDrawn)
{
    takeItems(reply);
    _avatarData = _playerData;
    showAccessories(false);
    _avatarBox->show(_avatarData, onDrawn);
}

void FittingRoom::takeItems(const Value& reply)
{
    closeList();
    _wear = reply;
    _accessories.reset(); // read again when they are next needed
    _playerData = reply["player"];
}

void FittingRoom::showAccessories(bool shown)
{
    _picker->showAccessories(shown);
    _switchBtn->gotoAndStop(shown ? AccessoriesShown : WearShown);
}

void FittingRoom::onTapSwitchBtn()
{
    showAccessories(!_picker->showsAccessories());
    if (_picker->showsAccessories() && !_accessories)
        loadAccessory({});
}

void FittingRoom::loadAccessory(const Handler<>& onLoaded)
{
    callLoading(
        _commands.readAccessories, {}, {this, [=, this](const Value& reply) { onSuccessAccessory(reply, onLoaded); }});
}

void FittingRoom::onSuccessAccessory(const Value& reply, const Handler<>& onLoaded)
{
    _accessories = reply;
    onLoaded();
}

const Value& FittingRoom::listOf(const QString& key) const
{
    return _accessories && isAccessory(key) ? (*_accessories)[key] : _wear[key];
}

void FittingRoom::openList(const QString& key)
{
    if (isAccessory(key) && !_accessories)
        return loadAccessory({this, [=, this] { openList(key); }});
    const Value& items = listOf(key);
    FashionList list{.key = key,
        .path = items["file_path"].text(),
        .items = {items.begin(), items.end()},
        .position = int(_playerData["position"].integer()),
        .onPick = {this, [=, this](const Value& item) { onPick(key, item); }}};
    prepareList(list);
    _picker->open(std::move(list));
}

void FittingRoom::onPick(const QString& key, const Value& item)
{
    Value part{{"path", listOf(key)["file_path"]}, {"bid", item["bid"]}, {"filename", item["filename"]},
        {"name", item["name"]}};
    if (key == "hair")
        part.set("filename_back", item["filename_back"]);
    _avatarData.set(key, part);
    _avatarBox->showOff(_avatarData);
}

void FittingRoom::undoPicks()
{
    closeList();
    _avatarData = _playerData;
    _avatarBox->show(_avatarData);
}
