// Shares a text with the user's friends. Where the device has a share sheet, Twitter and Facebook go through it;
// otherwise, and for LINE always, an outside app or page opens.
//
// Nobody tells what the user does out there, so such a share stays pending until the game is active again, and counts
// as made when the user was away long enough.
#pragma once

#include "platform/ShareSheet.h"
#include "social/Screen.h"

struct Alert;
class QUrl;

class Sharing : public Object {
public:
    explicit Sharing(Handler<const Alert&> alert);

    // `onComplete` is called once the share counts as made, `onCancelld` when the user cancels it or nothing on the
    // device takes it. Outside apps and pages get no picture; Facebook's page gets only the game's store page.
    void onWriteTwitter(const QString& msg, const QString& url = {}, const QImage& img = {},
        const Handler<>& onComplete = {}, const Handler<>& onCancelld = {});
    void onWriteFacebook(const QString& msg, const QString& url = {}, const QImage& img = {},
        const Handler<>& onComplete = {}, const Handler<>& onCancelld = {});
    void onWriteLine(const QString& msg, const QString& url = {}, const QImage& img = {},
        const Handler<>& onComplete = {}, const Handler<>& onCancelld = {});

    // Whether a share is pending.
    bool shareLineFlag() const { return bool(_onCompleteShare); }

    // To be called whenever the game is active again.
    void completePendingShare();

private:
    bool openSheet(ShareSheet::Service service, const QString& msg, const QString& url, const QImage& img,
        const Handler<>& onComplete, const Handler<>& onCancelld);
    void ask(const QString& msg, const QUrl& address, const Handler<>& onComplete, const Handler<>& onCancelld);
    void leaveFor(const QUrl& address, const Handler<>& onComplete, const Handler<>& onCancelld);

    const Handler<const Alert&> _alert;
    Handler<> _onCompleteShare;
    qint64 _shareLineTime = 0; // the device's clock when the user left
};
