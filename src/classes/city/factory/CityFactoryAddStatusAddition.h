// An ability, whose name can be changed, and the recipes for its next element.
#pragma once

#include "classes/city/factory/ElementRows.h"
#include "qn/ui/RowList.h"
#include "social/Screen.h"

class CityFactoryAddStatusAddition : public Screen {
public:
    // `executeAddition` takes the ability's `nid` and the recipe's `bid`; `rename` takes the ability with its new name.
    void init(const Value& ability, Handler<qint64, qint64> executeAddition, Handler<const Value&> rename,
        Handler<> onReady, Handler<> onReturn);

private:
    qint64 nid() const { return _ability["nid"].integer(); }
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);
    void loadPictures(int i, Clip& row, const Handler<>& next);
    void onTapAddBtn(qint64 bid);
    void onTapChangeNameBtn();

    Part<> _abox{this, "abox"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<ButtonMotion> _changeNameBtn{this, "changeNameBtn"};
    Part<ElementRows> _elementsMc{this, "elementsMc"};
    Part<RowList> _box{this, "box"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Value _ability;
    std::vector<Value> _recipes;
    Handler<qint64, qint64> _executeAddition;
    Handler<const Value&> _rename;
    Handler<> _onReady;
};
