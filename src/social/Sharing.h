// Shares a text with the user's friends. Twitter and Facebook use the device's share sheet if it has one. Otherwise,
// and always for LINE, an outside app or page opens.
//
// The game can't know what the user does outside. So such a share is pending until the game is active again, and counts
// as made if the user was away long enough.
#pragma once

#include "platform/ShareSheet.h"
#include "social/Screen.h"

struct Alert;
class QUrl;

class Sharing : public Object {
public:
    explicit Sharing(Handler<const Alert&> alert);

    // `onComplete` is called once the share counts as made, `onCancelld` when the user cancels it. When nothing on the
    // device takes it, the user is told so and neither is called. Outside apps and pages get no picture; Facebook's
    // page gets only the game's store page.
    void onWriteTwitter(const QString& msg, const QString& url = {}, const QImage& img = {},
        const Handler<>& onComplete = {}, const Handler<>& onCancelld = {});
    void onWriteFacebook(const QString& msg, const QString& url = {}, const QImage& img = {},
        const Handler<>& onComplete = {}, const Handler<>& onCancelld = {});
    void onWriteLine(const QString& msg, const QString& url = {}, const QImage& img = {},
        const Handler<>& onComplete = {}, const Handler<>& onCancelld = {});

    // Whether a share is pending.
    bool shareLineFlag() const { return bool(_onCompleteShare); }

    // Call this whenever the game becomes active again.
    void completePendingShare();

private:
    bool openSheet(ShareSheet::Service service, const QString& msg, const QString& url, const QImage& img,
        const Handler<>& onComplete, const Handler<>& onCancelld);
    void ask(const QString& msg, const QUrl& address, const Handler<>& onComplete, const Handler<>& onCancelld);
    void leaveFor(const QUrl& address, const Handler<>& onComplete);

    const Handler<const Alert&> _alert;
    Handler<> _onCompleteShare;
    qint64 _shareLineTime = 0; // the device's clock when the user left
};
