// A screen in which the user's player tries things on: the thirteen categories, their lists, and the figure that wears
// what is picked. It covers the whole stage; modules/Families/fashion.svg has the pieces of its drawing.
//
//     enter({"readGoodsFashionList", "readGoodsFashionAccList"}, onReady, onReturn); // in init
//
//     void Boutique::prepareList(FashionList& list) { list.tile = "FashionPriceTile"; }
//
// The accessories are read when they are first needed.
#pragma once

#include "classes/common/fashion/FashionPicker.h"
#include "classes/common/maker/MakerPreview.h"
#include "social/Screen.h"

class FittingRoom : public Screen {
protected:
    struct Commands {
        const char* readWear;
        const char* readAccessories;
    };

    static QStringList keys() { return FashionPicker::wearKeys() + FashionPicker::accessoryKeys(); }

    void enter(const Commands& commands, Handler<> onReady, Handler<> onReturn);
    void read(Handler<> onDrawn, Handler<> onFail = {}); // starts over, with what the player wears now
    void readItems();                                    // reloads the lists; what is tried on stays

    const Value& playerData() const { return _playerData; } // as the server has it
    const Value& avatarData() const { return _avatarData; } // with what is tried on
    const Value& listOf(const QString& key) const;
    void undoPicks();
    void closeList() { _picker->close(); }

    virtual void prepareList(FashionList& list) = 0; // before it opens
    virtual void onPick(const QString& key, const Value& item);

private:
    void onSuccessRead(const Value& reply, const Handler<>& onDrawn);
    void takeItems(const Value& reply);
    void showAccessories(bool shown);
    void onTapSwitchBtn();
    void loadAccessory(const Handler<>& onLoaded);
    void onSuccessAccessory(const Value& reply, const Handler<>& onLoaded);
    void openList(const QString& key);

    Part<FashionPicker> _picker{this, "picker"};
    Part<MakerPreview> _avatarBox{this, "avatarBox"};
    Part<ButtonMotion> _switchBtn{this, "switchBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Commands _commands{};
    Value _wear;
    std::optional<Value> _accessories;
    Value _playerData;
    Value _avatarData;
};
