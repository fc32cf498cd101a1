// The gauge game: four presses decide what the player gains abroad, and the server books the trip.
#pragma once

#include "classes/common/abroad/AbroadCard.h"
#include "classes/common/abroad/AbroadGauge.h"
#include "classes/common/host/SubScreen.h"

class AbroadExecute : public Screen {
public:
    void init(const Value& goods, Handler<> onLeave); // `onLeave` runs after the result or a failed booking

private:
    void updateMeter();
    void showMeter();
    void onPressTapBtn();
    void markTap();
    void markNextArea();
    void cheer();
    void flyText(int area, qint64 gain);
    void onCompleteTweenText(Clip* flying, int area);
    void onSuccessWrite(const Value& reply);
    void onReturnFromResult();
    void leave();

    const AbroadFields _fields{this};
    Part<> _figure{this, "ebox"};
    Part<DisplayObject> _fill{this, "meter.main.mmask"};
    Part<> _plane{this, "meter.plane"};
    Part<> _tapBtn{this, "tapBtn"};
    Part<> _tapLight{this, "tapBtn.main"};
    Part<> _next{this, "next"}; // a frame for each area, and one for the end
    const Part<TextField> _gainTxts[abroadAreas.size()]{
        {this, "basicTxt2"}, {this, "offenseTxt2"}, {this, "defenseTxt2"}, {this, "mentalTxt2"}};
    const double _meterWidth = _fill->width();
    const double _figureY = _figure->y();
    SubScreen _result{this};

    Value _goods;
    Handler<> _onLeave;
    AbroadGauge _gauge;
    std::chrono::nanoseconds _preTime{0};
    Value _gains = Value::record();
    int _num = 0; // presses so far
    bool _sent = false;
};
