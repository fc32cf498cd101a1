// The help centre: a board with the list of topics or with one of them, and one button that steps back.
#pragma once

#include "classes/city/help/CityHelpTop.h"

class CityHelp : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void config(const Value& reply);
    void showTopic(const Value& topic);
    void onTapReturnBtn();

    Part<CityHelpTop> _top{this, "board.top"};
    Part<ButtonMotion> _returnBtn{this, "board.returnBtn"};
    SubScreen _topic{this};

    Handler<> _onReady;
    Handler<> _onReturn;
};
