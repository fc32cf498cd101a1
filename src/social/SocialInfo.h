// The session: who plays, what time it is for the server, and what screens leave for each other. Every screen reaches
// the server, other scenes and the display as a whole through it; each of these subjects has its own class behind it.
//
//     SocialInfo& info = SocialInfo::instance();
//     info.startLoading();
//     info.amfService({this, &EmblemPage::onSuccessRead}, {}, "DOZID.readEmblemList", {{"session_id", info.seid}});
#pragma once

#include "base/Crypt.h"
#include "qn/util/KeyValueStore.h"
#include "social/Ads.h"
#include "social/SceneNavigator.h"
#include "social/ScreenServices.h"
#include "social/ServerGateway.h"
#include "social/Sharing.h"
#include "social/SoccerMenu.h"
#include "social/UserTable.h"
#include "social/payment/PurchaseService.h"

class SocialInfo : public Object {
public:
    ~SocialInfo() override;

    static SocialInfo& instance(); // made on first use
    static void end();             // at the end of the run

    // Who plays.
    QString uid;    // the account of this device; "" when there is none yet
    QString seid;   // the session of the present login
    qint64 tid = 0; // the user's own club

    // The server's clock in ms since the Unix epoch, and the practice count: 600000 for each practice.
    qint64 currentTime = 0;
    qint64 stamina = 0;

    int sound = 0;                 // the user's sound switch as stored: 1 is on
    int tutorial = 0;              // 1 while the tutorial is due
    bool practiceFlag = false;     // the user must not be called back to the ground now
    bool createSubAccount = false; // the user wants another account on this device
    bool alreadyLoadScene = false;
    enum PaymentType { Currency = 1, Tickets = 2 };
    PaymentType paymentType = Currency; // what the shop sells

    // What screens leave for others to call.
    Handler<> writeLogin;
    Handler<> returnTitle;
    Handler<> onReturn;               // the way back of the screen on show
    Handler<> onRemvoeMovie;          // runs when an overlay scene closes
    Handler<qint64> onSuccessPayment; // takes the new balance

    Ref<SoccerMenu> menu;
    Ref<Container> menuBox; // where the menu bar lies, unless a screen has lifted it

    const Ref<DBSqlLite> db;
    const Ref<UserTable> userTable; // what the device remembers of its user
    const Ref<PurchaseService> payment;

    // Another account for this device. If it can't be stored, the old one stays in force and the user is told.
    void changeAccount(const QString& account, const Handler<>& onSuccess);

    void storePracticeCount(); // with the time, from which it goes on growing while the game is closed

    const QString& baseUrl() const;
    const QString& filepath() const; // of the data files, below baseUrl
    QString dataUrl() const { return baseUrl() + filepath(); }
    Container* stage() const;

    // The server. See ServerGateway::send.
    void amfService(ServerGateway::OnAnswer onSuccess, ServerGateway::OnAnswer onFault, const QString& command,
        const Value& args, Handler<> onEnd = {})
    {
        _gateway->send(std::move(onSuccess), std::move(onFault), command, args, std::move(onEnd));
    }
    void call(const QString& command, Value args, ServerGateway::OnAnswer onSuccess, Handler<> onEnd, bool loading);
    void endSession(); // nothing that waits for the server, or for the user's answer, outlives it

    // Scenes. See SceneNavigator.
    SceneNavigator& scenes() { return *_scenes; }
    qint64 ctid() const { return _scenes->ctid(); }
    void setCtid(qint64 club) { _scenes->setCtid(club); }
    void moveScene(const QString& scene, int returnFlag = SceneNavigator::Plain)
    {
        _scenes->moveScene(scene, returnFlag);
    }
    void addSceneOnStage(const QString& scene) { _scenes->addSceneOnStage(scene); }
    void removeSceneOnStage(const QString& scene) { _scenes->removeSceneOnStage(scene); }
    void returnScene() const { onReturn(); }
    void removeMovieEvent() const { onRemvoeMovie(); }

    // The display. See ScreenServices.
    ScreenServices& screen() { return *_screen; }
    void startLoading() { _screen->startLoading(); }
    void stopLoading() { _screen->stopLoading(); }
    bool loadingFlag() const { return _screen->loading(); }
    void alert(const QString& title, const QString& message, const QString& button1 = "OK", Handler<> callback1 = {},
        const QString& button2 = {}, Handler<> callback2 = {})
    {
        _screen->alert({title, message, {button1, std::move(callback1)}, {button2, std::move(callback2)}});
    }
    void onFadeIn(DisplayObject* object, Handler<> done = {}) { _screen->onFadeIn(object, std::move(done)); }
    void onFadeOut(DisplayObject* object, Handler<> done = {}) { _screen->onFadeOut(object, std::move(done)); }
    void onFadeInOutBlack(Handler<> atBlack = {}, Handler<> done = {})
    {
        _screen->onFadeInOutBlack(std::move(atBlack), std::move(done));
    }

    // Ads and sharing. See there.
    Ads& ads() { return *_ads; }
    Sharing& sharing() { return *_sharing; }
    void addAdBanner(double x, double y) { _ads->addAdBanner(x, y); }
    void removeAdBanner() { _ads->removeAdBanner(); }
    void addAdInterstitial() { _ads->addAdInterstitial(); }

    // A picture of the shared library by a name that may hold text from the server; none when the library has none.
    // Its widgets, and whatever a class stands for, are no pictures: those are made with create().
    Ref<Clip> getClassFromCommon(const QString& name) const;
    Ref<Clip> getClassFromPracticeMovie(const QString& name) const;

    Ref<KeyValueStore> getSharedObject(const QString& filename) const { return KeyValueStore::open(filename); }

    // Texts that the server or the device keep enciphered. None when the cipher fails.
    std::optional<QString> encrypt(const QString& text) const { return _crypt.encrypt(text); }
    std::optional<QString> decrypt(const QString& text) const;

private:
    SocialInfo();
    void goHome();
    void onSuccessChangeAccount(const QString& account, const Handler<>& onSuccess);
    void onFaultChangeAccount();
    template <class T, class... Args>
    friend Ref<T> make(Args&&... args);

    const Crypt _crypt;
    const Ref<ScreenServices> _screen;
    const Ref<SceneNavigator> _scenes;
    const Ref<ServerGateway> _gateway;
    const Ref<Ads> _ads;
    const Ref<Sharing> _sharing;
};

// Sends a command of the user's session: call("readCupInfo", {}, {this, &CupMain::build}, {this, returnToGround});
inline void call(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd = {})
{
    SocialInfo::instance().call(command, std::move(args), std::move(onSuccess), std::move(onEnd), false);
}

// The same under the loading indicator, which is down again when `onSuccess` runs.
inline void callLoading(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd = {})
{
    SocialInfo::instance().call(command, std::move(args), std::move(onSuccess), std::move(onEnd), true);
}
