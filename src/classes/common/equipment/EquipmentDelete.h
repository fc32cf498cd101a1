// One skill card or ability, and the two ways to be rid of it: alone, or with all of its rarity. A list opens it.
#pragma once

#include "classes/common/equipment/SlotFaces.h"
#include "social/Screen.h"

// What differs between cards and abilities. In the texts, %1 is the rarity.
struct Deletion {
    const char* symbol;
    const char* command;
    const char* question;
    const char* commandForAll;
    const char* questionForAll;
    const char* allDeleted = nullptr; // leads back to the slots; without it the list goes on
};

class EquipmentDelete : public Screen {
public:
    struct Setup {
        const Deletion* deletion;
        Value item;
        Handler<> onReturn;
        Handler<const Value&> onCompleteDelete;
        Handler<qint64> onCompleteDeleteAll; // takes the rarity
    };

    void init(Setup setup);

private:
    qint64 rare() const { return _setup.item["rare"].integer(); }

    void onTapDeleteBtn();
    void onTapAllDeleteBtn();
    void deleteOne();
    void deleteAll();
    void onSuccessDelete() { _setup.onCompleteDelete(_setup.item); }
    void onSuccessDeleteAll() { _setup.onCompleteDeleteAll(rare()); }

    Part<SlotFace> _faceMc{this, "faceMc"};
    Part<ButtonMotion> _deleteBtn{this, "deleteBtn"};
    Part<ButtonMotion> _allDeleteBtn{this, "allDeleteBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<TextField> _pointTxt = find<TextField>("pointTxt"); // only a card is worth any

    Setup _setup;
};
