// One topic of the help, to be scrolled through.
#pragma once

#include "qn/ui/ScrollBox.h"
#include "social/Screen.h"

class CityHelpContent : public Screen {
public:
    void init(const Value& topic);

private:
    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
};
