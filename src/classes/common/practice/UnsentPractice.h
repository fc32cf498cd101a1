// The result of a practice board that the server may not have yet. Only this device knows what the board has brought,
// so it keeps the result from the board's end until the server has answered, or the user gives it up.
#pragma once

#include "base/Handler.h"
#include "base/Value.h"

class UnsentPractice : public Object {
public:
    static void keep(Value result, bool isSent = false); // the arguments of writePracticeKai2
    static void drop();

    // Call this after a login. Sends the result that an earlier run or session has left. If it was sent before, perhaps
    // only the answer was lost, so the user is asked first. `onEnd` runs once no result is left.
    void offer(Handler<> onEnd);

private:
    void ask();
    void send();
    void onSuccessSend();
    void end();

    Handler<> _onEnd;
};
