// The wardrobe of the user's player: the user tries on, wears or throws away the items they own.
#pragma once

#include "classes/common/fashion/FittingRoom.h"
#include "classes/common/host/SubScreen.h"

class GroundCharacterDetailFashion : public FittingRoom {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void prepareList(FashionList& list) override;

    void onTapDecideBtn();
    void onSuccessSave();
    void onCompleteSave();

    void onTapDeleteBtn(const QString& key, const Value& item);
    void onTapDeleteExecuteBtn(const QString& key, const Value& bid);
    void onSuccessDelete();
    void onCompleteDelete();
    void onFailDelete();

    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    SubScreen _question{this};
};
