// What the map and a resort have in common: a picture from the server behind all else, and the way back.
#pragma once

#include "qn/util/LoaderUtil.h"
#include "social/Screen.h"

class CityTownView : public Screen {
protected:
    void setWayBack(const Handler<>& onReturn);
    void loadPicture(const Value& reply, const Handler<>& onComplete); // which also comes without a picture

    Part<> _box{this, "box"}; // for what stands on the picture

private:
    Part<> _pictureBox{this, "pictureBox"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<LoaderUtil> _picture = make<LoaderUtil>();
};
