// The ad banner's place in a screen's drawing.
//
//     <g game:class="AdBanner" transform="translate(298 515)"/>
//
// The banner stands there for as long as the place is seen. Another screen that lies over it, on the stage or in the
// same screen, takes the banner away, or to a place of its own; so no screen has to think of it. What is drawn in the
// element is for devices without ads.
#pragma once

#include "runtime/Clip.h"

class Ads;

class AdBanner : public Clip {
public:
    static constexpr QSizeF size{640, 100};

    static void follow(Ads& ads); // in every frame: puts the banner into the place that is seen now

private:
    void enterDisplay() override;
    void leaveDisplay() override;
    static const AdBanner* seen();

    static inline std::vector<const AdBanner*> _onDisplay; // the one that came last at the end
};

bool isSeen(const DisplayObject& object); // neither it nor a parent is hidden, or lies under another screen
