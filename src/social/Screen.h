// What is opened with an `init` of its own and ended with `remove`: a scene, a page, a dialog. This header brings all
// that a screen usually needs: texts and buttons of its drawing, the server, and dialogs.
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
    // A member that puts something outside its screen, and takes it back when the screen is removed.
    class Outpost {
    public:
        virtual void close() = 0;

    protected:
        explicit Outpost(Screen* screen) { screen->_outposts.push_back(this); }
        Outpost(const Outpost&) = delete;
        ~Outpost() = default;
    };

    // Silences the screen's handlers and takes down all that it and the screens in its drawing have put up, wherever
    // that lies. Safe in every state, and twice. Whoever has shown the screen takes it off the display. A class has a
    // remove of its own only where something else would outlive it: a tune, a setting of the session.
    virtual void remove();

private:
    std::vector<Outpost*> _outposts;
};

// Sends a command of the user's session to the server; "DOZID." and the session go without saying. `onSuccess` gets the
// payload. `onEnd` runs when the call has ended in any other way, and the user has been told.
void call(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd = {});

// The same under the loading indicator, which is down again when `onSuccess` runs.
void callLoading(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd = {});

// The same for what the user has typed or made: however it ends, he keeps his screen. Without a success the change may
// have been made all the same: `readAgain` asks for what shows of it, behind his back.
void callKeeping(const QString& command, Value args, Handler<const Value&> onSuccess, const Handler<>& readAgain = {});

// The same for a change of which `onEnd` finds out what has become of it. Without an answer the user is not asked then
// whether to send it again.
void callOnce(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd);

// Dialogs of one sentence: with OK; with はい and いいえ. Others: SocialInfo::alert.
void tell(const QString& text, Handler<> onOk = {});
void ask(const QString& question, Handler<> onYes, Handler<> onNo = {});

// The way out of a scene, also of one whose first read has failed: callLoading("readCupInfo", {}, …, {this,
// returnToGround});
void returnToGround();
