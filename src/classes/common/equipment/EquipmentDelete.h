// Deletes a skill card or an ability, alone or with all others of its rarity. An EquipmentList opens it.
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
    const char* allDeleted = nullptr; // message after deleting all, which closes the list; null: the list stays open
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
    const Ref<TextField> _pointTxt = find<TextField>("pointTxt"); // null for an ability, which is worth no points

    Setup _setup;
};
