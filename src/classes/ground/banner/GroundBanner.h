// The banner of the home: the announcements' pictures in turn. A tap opens the current one.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "qn/util/LoaderUtil.h"

class GroundBanner : public Screen {
public:
    void init(const Value& infoList);

private:
    void loadPicture(int i, const Handler<>& next);
    void onCompletePictures();
    void turn();
    void onTap();

    Part<> _box{this, "box"};
    SubScreen _detail{this};

    struct Announcement {
        Value record;
        Ref<LoaderUtil> picture = make<LoaderUtil>();
    };

    std::vector<Announcement> _announcements;
    size_t _current = 0;
};
