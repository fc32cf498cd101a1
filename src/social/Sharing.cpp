#include "social/Sharing.h"

#include "platform/Platform.h"
#include "platform/Settings.h"
#include "runtime/Runtime.h"
#include "social/AlertBox.h"
#include "social/Outside.h"

namespace {

constexpr qint64 leastTimeAway = 4000; // ms; after a shorter absence the user has posted nothing

// Escapes everything but letters, digits and "-._~": receivers read a plain "+" as a blank.
QUrl addressWith(const QString& start, const QString& text)
{
    return QUrl::fromEncoded(start.toUtf8() + QUrl::toPercentEncoding(text));
}

QString withLink(const QString& text, const QString& separator, const QString& link)
{
    return link.isEmpty() ? text : text + separator + link;
}

void onCloseSheet(const Handler<>& outcome)
{
    Runtime::instance().stage->setVisible(true);
    outcome();
}

} // namespace

Sharing::Sharing(Handler<const Alert&> alert) : _alert(std::move(alert)) {}

void Sharing::onWriteTwitter(
    const QString& msg, const QString& url, const QImage& img, const Handler<>& onComplete, const Handler<>& onCancelld)
{
    if (openSheet(ShareSheet::Service::Twitter, msg, url, img, onComplete, onCancelld))
        return;
    const QString start = Settings::instance().twitterAddress + "?text=";
    ask(msg, addressWith(start, withLink(msg, "\n", url)), onComplete, onCancelld);
}

void Sharing::onWriteFacebook(
    const QString& msg, const QString& url, const QImage& img, const Handler<>& onComplete, const Handler<>& onCancelld)
{
    if (openSheet(ShareSheet::Service::Facebook, msg, url, img, onComplete, onCancelld))
        return;
    const Settings& settings = Settings::instance();
    leaveFor(addressWith(settings.facebookAddress + "?u=", settings.androidStoreLink), onComplete);
}

void Sharing::onWriteLine(
    const QString& msg, const QString& url, const QImage&, const Handler<>& onComplete, const Handler<>& onCancelld)
{
    ask(msg, addressWith("line://msg/text/", withLink(msg, "\n\n", url)), onComplete, onCancelld);
}

void Sharing::completePendingShare()
{
    const Handler<> onComplete = std::exchange(_onCompleteShare, {});
    if (Runtime::instance().clock.deviceTime() - _shareLineTime > leastTimeAway)
        onComplete();
}

// Returns false if the device has no share sheet.
bool Sharing::openSheet(ShareSheet::Service service, const QString& msg, const QString& url, const QImage& img,
    const Handler<>& onComplete, const Handler<>& onCancelld)
{
    const Ref<ShareSheet> sheet = Platform::instance().shareSheet;
    if (!sheet)
        return false;
    // The sheet is shown alone. The stage is hidden as a whole, so that screens may change below it meanwhile.
    Runtime::instance().stage->setVisible(false);
    sheet->open(service, msg, url, img, {this, [=](bool sent) { onCloseSheet(sent ? onComplete : onCancelld); }});
    return true;
}

void Sharing::ask(const QString& msg, const QUrl& address, const Handler<>& onComplete, const Handler<>& onCancelld)
{
    const Handler<> onOk{this, [=, this] { leaveFor(address, onComplete); }};
    _alert({"次の文章が送信されます。", msg, {"OK", onOk}, {"CANCEL", onCancelld}});
}

void Sharing::leaveFor(const QUrl& address, const Handler<>& onComplete)
{
    _onCompleteShare = onComplete;
    _shareLineTime = Runtime::instance().clock.deviceTime();
    if (openOutside(address))
        return;
    _alert({.message = nothingOpensIt, .button1 = {"OK", {}}});
    _onCompleteShare = {};
}
