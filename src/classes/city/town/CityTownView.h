// The base of the map and of a resort: a picture from the server behind all else, and the way back.
#pragma once

#include "qn/util/LoaderUtil.h"
#include "social/Screen.h"

class CityTownView : public Screen {
protected:
    void setWayBack(const Handler<>& onReturn);
    void loadPicture(const Value& reply, const Handler<>& onComplete); // also called if there is no picture

    Part<> _box{this, "box"}; // for everything on the picture

private:
    Part<> _pictureBox{this, "pictureBox"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<LoaderUtil> _picture = make<LoaderUtil>();
};
