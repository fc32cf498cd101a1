// The ad banner's place in a screen's drawing.
//
//     <g game:class="AdBanner" transform="translate(298 515)"/>
//
// The banner is shown there while the place is visible. It disappears when another screen covers the place, or moves to
// that screen's own place. So no screen needs code for it. Devices without ads show what is drawn in the element.
#pragma once

#include "runtime/Clip.h"

class Ads;

class AdBanner : public Clip {
public:
    static constexpr QSizeF size{640, 100};

    static void follow(Ads& ads); // in every frame: moves the banner to the place that is visible now

private:
    void enterDisplay() override;
    void leaveDisplay() override;
    static const AdBanner* seen();

    static inline std::vector<const AdBanner*> _onDisplay; // in the order in which they were shown
};

bool isSeen(const DisplayObject& object); // false if the object or a parent is hidden or covered by another screen
