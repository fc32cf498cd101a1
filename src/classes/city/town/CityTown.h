// The town map: the map itself, or in its place the resort that was tapped on it.
#pragma once

#include "classes/city/town/CityTownMenu.h"
#include "classes/common/host/SubScreen.h"

class CityTown : public Screen {
public:
    void init(Handler<> onReady, const Handler<>& onReturn);

private:
    void moveResort(const Value& nid);

    Part<CityTownMenu> _map{this, "map"};
    SubScreen _resort{this};
};
