// The map of the town, with an invisible button on each resort.
#pragma once

#include "classes/city/town/CityTownView.h"

class CityTownMenu : public CityTownView {
public:
    void init(Handler<> onReady, const Handler<>& onReturn, Handler<const Value&> moveResort);

private:
    void onSuccessRead(const Value& reply);

    Handler<> _onReady;
    Handler<const Value&> _moveResort; // takes the resort's `nid`
};
