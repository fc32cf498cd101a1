#include "classes/ground/card/GroundCharacterDetailFashion.h"

#include "info/GroundInformation.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundCharacterDetailFashion> symbol("GroundCharacterDetailFashion");

namespace {

// The question before an item is thrown away.
class ConfirmDelete : public Screen {
public:
    void init(const FashionItem& item, Handler<> onDelete, Handler<> onReturn)
    {
        const Ref<FashionIcon> icon = make<FashionIcon>(item, FashionIcon::Alone);
        _box->addChild(icon);
        icon->load();
        _deleteBtn->onExecute(std::move(onDelete));
        _returnBtn->onExecute(std::move(onReturn));
    }

private:
    Part<> _box{this, "box"};
    Part<ButtonMotion> _deleteBtn{this, "deleteBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};

const SymbolClass<ConfirmDelete> confirmSymbol("GroundCharacterDetailFashionConfirmDelete");

void showEverywhere(const Value& player)
{
    const GroundInformation& ground = GroundInformation::instance();
    ground.changeAvatarClubhouse(player);
    ground.changeAvatarDetail(player);
    ground.changeAvatarGround(player);
}

// The session receives the reply, as the user may have left the wardrobe by then.
void readLook()
{
    call("readUserFashionList", {},
        {&SocialInfo::instance(), [](const Value& reply) { showEverywhere(reply["player"]); }});
}

void tellDone(const QString& title)
{
    SocialInfo::instance().stopLoading();
    tell(title);
}

} // namespace

void GroundCharacterDetailFashion::init(Handler<> onReady, Handler<> onReturn)
{
    _decideBtn->onExecute({this, &GroundCharacterDetailFashion::onTapDecideBtn});
    enter({"readUserFashionList", "readUserFashionAccList"}, std::move(onReady), std::move(onReturn));
}

void GroundCharacterDetailFashion::prepareList(FashionList& list)
{
    const QString key = list.key;
    if (FashionPicker::accessoryKeys().contains(key) && !listOf(key).isNothing())
        list.items.insert(list.items.begin(), Value{{"bid", 0}, {"count", 0}, {"name", ""}, {"filename", ""}});
    list.tile = "FashionOwnTile";
    list.marked = avatarData()[key]["bid"].integer();
    list.zeroIsNone = true;
    list.onDelete = {this, [=, this](const Value& item) { onTapDeleteBtn(key, item); }};
}

void GroundCharacterDetailFashion::onTapDecideBtn()
{
    Value args = Value::record();
    for (const QString& key : keys())
        args.set(key, avatarData()[key]["bid"].integer());
    callKeeping("writeChangeUserEquipFashion", args, {this, &GroundCharacterDetailFashion::onSuccessSave},
        {&SocialInfo::instance(), readLook});
}

// The look is saved, whether or not it can be read back.
void GroundCharacterDetailFashion::onSuccessSave()
{
    SocialInfo::instance().startLoading();
    read({this, &GroundCharacterDetailFashion::onCompleteSave}, {this, [this] { showEverywhere(avatarData()); }});
}

void GroundCharacterDetailFashion::onCompleteSave()
{
    tellDone("ファッションを変更しました。");
    showEverywhere(playerData());
}

void GroundCharacterDetailFashion::onTapDeleteBtn(const QString& key, const Value& item)
{
    closeList();
    _question.show<ConfirmDelete>({.place = SubScreen::Dialog})
        .init({key, listOf(key)["file_path"].text(), item, int(playerData()["position"].integer())},
            {this, [=, this] { onTapDeleteExecuteBtn(key, item["bid"]); }}, _question.back());
}

void GroundCharacterDetailFashion::onTapDeleteExecuteBtn(const QString& key, const Value& bid)
{
    callLoading("writeRemoveUserFashion", {{"bid", bid}, {"type", key}},
        {this, &GroundCharacterDetailFashion::onSuccessDelete}, {this, &GroundCharacterDetailFashion::onFailDelete});
}

// The question stays open until a dialog replaces it.
void GroundCharacterDetailFashion::onSuccessDelete()
{
    SocialInfo::instance().startLoading();
    read({this, &GroundCharacterDetailFashion::onCompleteDelete}, {this, &GroundCharacterDetailFashion::onFailDelete});
}

void GroundCharacterDetailFashion::onCompleteDelete()
{
    _question.close();
    tellDone("ファッションアイテムを削除しました。");
}

// Closes the question, which must not be answered twice: the server may have deleted the item.
void GroundCharacterDetailFashion::onFailDelete()
{
    _question.close();
    SocialInfo::instance().readInBackground({this, &GroundCharacterDetailFashion::readItems});
}
