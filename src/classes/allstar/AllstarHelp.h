// The help of the all-star match: the server's text in a window that scrolls.
#pragma once

#include "classes/common/rules/RulesPanel.h"

class AllstarHelp : public RulesPanel {
public:
    void init(Handler<> onReady, Handler<> onReturn);
};
