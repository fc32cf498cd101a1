// The animation of the kiln, and the card that comes out of it: an ability with its elements, and the values that have
// risen.
#pragma once

#include "social/Screen.h"

struct ResultCard {
    const char* symbol;
    const char* field;  // the key of the value that is shown for each element
    const char* prefix; // before each value
};

class CityFactoryResult : public Screen {
public:
    void init(const ResultCard& card, const Value& before, const Value& after, Handler<> completeMovie);

private:
    void showElements(const ResultCard& card, const Value& before, const Value& after);
    void onFinish();

    Part<> _kiln{this, "kiln"};
    Part<> _holder{this, "kiln.box.box"};

    Ref<Clip> _card;
    Handler<> _completeMovie;
};
