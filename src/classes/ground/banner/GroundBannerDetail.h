// An announcement in full: its pages in one column, each a picture with a text below it.
#pragma once

#include "base/Value.h"
#include "button/ButtonMotion.h"
#include "classes/ground/banner/BannerPicture.h"
#include "qn/ui/ScrollBox.h"
#include "social/Screen.h"

class GroundBannerDetail : public Screen {
public:
    void init(const Value& pages, Handler<> onReady, Handler<> onReturn); // ready when all pictures are there

private:
    struct Page {
        Value record;
        Ref<BannerPicture> picture = make<BannerPicture>();
    };

    void loadPicture(int i, const Handler<>& next);
    void onCompletePictures();
    double addBlock(const Page& page, double top); // gives its lower edge

    Part<ScrollBox> _box{this, "box"};
    Part<> _upBtn{this, "upBtn"};
    Part<> _downBtn{this, "downBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    std::vector<Page> _pages;
    Handler<> _onReady;
};
