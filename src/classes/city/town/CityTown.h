// The town map: the map itself, or in its place the resort that was tapped on it.
#pragma once

#include "classes/common/host/SubScreen.h"

class CityTown : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void moveResort(const Value& nid);

    SubScreen _mapPlace{this};
    SubScreen _resort{this};
    Weak<Screen> _map;
};
