// A scene, page or dialog: it is opened with an `init` of its own and closed with `remove`. This header includes what a
// screen usually needs: text fields and buttons, server calls, and dialogs.
//
//     void EmblemPage::init(Handler<> onReady, Handler<> onReturn)
//     {
//         _onReady = std::move(onReady);
//         _returnBtn->onExecute(std::move(onReturn));
//         call("readEmblemList", {}, {this, &EmblemPage::onSuccessRead});
//     }
#pragma once

#include "base/Value.h"
#include "button/ButtonMotion.h"
#include "runtime/Library.h"
#include "runtime/TextField.h"

class Screen : public Clip {
public:
    // Base of a member that shows something outside its screen, and takes it back when the screen is removed.
    class Outpost {
    public:
        virtual void close() = 0;

    protected:
        explicit Outpost(Screen* screen) { screen->_outposts.push_back(this); }
        Outpost(const Outpost&) = delete;
        ~Outpost() = default;
    };

    // Cancels the screen's handlers, and closes all that it and the screens in its drawing have opened, wherever that
    // is shown. Idempotent, and safe in every state. The caller takes the screen off the display. A class overrides
    // remove only if something else would outlive it: a tune, a setting of the session.
    virtual void remove();

private:
    std::vector<Outpost*> _outposts;
};

// Sends a command to the server. "DOZID." and the session's id are added here. `onSuccess` gets the payload. `onEnd`
// runs if the call ends in any other way, after the user has been told.
void call(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd = {});

// The same, and shows the loading indicator until the answer arrives. It is hidden when `onSuccess` runs.
void callLoading(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd = {});

// The same for what the user has typed or made: even if the call fails, the user stays on the screen. The server may
// still have made the change, so `readAgain` then reads the affected data again, in the background.
void callKeeping(const QString& command, Value args, Handler<const Value&> onSuccess, const Handler<>& readAgain = {});

// The same for a change that must not be resent: without an answer, the user is not asked, and `onEnd` finds out
// whether the server has made the change.
void callOnce(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd);

// Dialogs of one sentence, with OK or with はい and いいえ. For others see SocialInfo::alert.
void tell(const QString& text, Handler<> onOk = {});
void ask(const QString& question, Handler<> onYes, Handler<> onNo = {});

// Leaves a scene, for example when its first read fails:
//
//     callLoading("readCupInfo", {}, {this, &CupMain::onSuccessRead}, {this, returnToGround});
void returnToGround();
