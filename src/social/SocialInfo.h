// The session: the user, the server's clock, and what screens leave for each other. Screens also use it for changes of
// the scene, dialogs, ads and sharing. Each of these has a class of its own: include its header for more than the
// methods here. Screen.h has short forms for server calls and dialogs.
//
//     SocialInfo& info = SocialInfo::instance();
//     info.moveScene(Scene::city);
#pragma once

#include "base/Value.h"
#include "config/Scene.h"
#include "runtime/Clip.h"
#include "social/CallMode.h"

#include <optional>

class Ads;
class Crypt;
class DBSqlLite;
class KeyValueStore;
class PurchaseService;
class SceneNavigator;
class ScreenServices;
class ServerGateway;
class Sharing;
class SoccerMenu;
class UserTable;

class SocialInfo : public Object {
public:
    ~SocialInfo() override;

    static SocialInfo& instance(); // made on first use
    static void end();             // at the end of the run

    // The user.
    QString uid;    // the account of this device; "" when there is none yet
    QString seid;   // the session of the current login
    qint64 tid = 0; // the user's own club

    // The server's clock in ms since the Unix epoch, and the practice count: 600000 for each practice.
    qint64 currentTime = 0;
    qint64 stamina = 0;

    int sound = 0;                 // the user's sound switch as stored: 1 is on
    int tutorial = 0;              // 1 while the tutorial is due
    bool practiceFlag = false;     // the user must not be sent back to the ground after an absence
    bool createSubAccount = false; // the user wants another account on this device
    bool alreadyLoadScene = false;
    enum PaymentType { Currency = 1, Tickets = 2 };
    PaymentType paymentType = Currency; // what the shop sells

    // Callbacks that one screen sets and another calls.
    Handler<> writeLogin;
    Handler<> returnTitle;
    Handler<> onReturn;               // leads back from the current screen
    Handler<> onRemvoeMovie;          // runs when an overlay scene closes
    Handler<qint64> onSuccessPayment; // takes the new balance

    Ref<SoccerMenu> menu;
    Ref<Container> menuBox; // the menu bar's parent, unless a screen has lifted it

    const Ref<DBSqlLite> db;
    const Ref<UserTable> userTable; // what the device remembers of its user
    const Ref<PurchaseService> payment;

    // Switches to another account. If it can't be stored, the old one stays and a dialog says so.
    void changeAccount(const QString& account, const Handler<>& onSuccess);

    void storePracticeCount(); // and the time: the count grows while the game is closed

    const QString& baseUrl() const;
    const QString& filepath() const; // of the data files, below baseUrl
    QString dataUrl() const { return baseUrl() + filepath(); }
    Container* stage() const;

    // The server. See ServerGateway::send. For commands of the user's session use call() and callLoading().
    void amfService(Handler<const Value&> onSuccess, Handler<const Value&> onFault, const QString& command,
        const Value& args, Handler<> onEnd = {}, CallMode mode = CallMode::Plain);
    void readInBackground(const Handler<>& read);
    void endSession(); // drops all calls and questions

    // Scenes. See SceneNavigator.
    SceneNavigator& scenes() { return *_scenes; }
    qint64 ctid() const;
    void setCtid(qint64 club);
    void moveScene(const QString& scene, int returnFlag = 0);
    void addSceneOnStage(const QString& scene);
    void removeSceneOnStage(const QString& scene);
    void returnScene() const { onReturn(); }
    void removeMovieEvent() const { onRemvoeMovie(); }

    // The display. See ScreenServices.
    ScreenServices& screen() { return *_screen; }
    void startLoading();
    void stopLoading();
    bool loadingFlag() const;
    void alert(const QString& title, const QString& message, const QString& button1 = "OK", Handler<> callback1 = {},
        const QString& button2 = {}, Handler<> callback2 = {});
    void onFadeIn(DisplayObject* object, Handler<> done = {});
    void onFadeOut(DisplayObject* object, Handler<> done = {});
    void onFadeInOutBlack(Handler<> atBlack = {}, Handler<> done = {});

    // Advertising and sharing. See Ads and Sharing.
    Ads& ads() { return *_ads; }
    Sharing& sharing() { return *_sharing; }
    void addAdInterstitial();

    // Makes a picture of the shared library. The name may contain text from the server. Returns null for an unknown
    // name, and for widgets and symbols with a class: those are made with create().
    Ref<Clip> getClassFromCommon(const QString& name) const;
    Ref<Clip> getClassFromPracticeMovie(const QString& name) const;

    Ref<KeyValueStore> getSharedObject(const QString& filename) const;

    // For texts that the server or the device stores enciphered. No value if the cipher fails.
    std::optional<QString> encrypt(const QString& text) const;
    std::optional<QString> decrypt(const QString& text) const;

private:
    SocialInfo();
    void goHome();
    template <class T, class... Args>
    friend Ref<T> make(Args&&... args);

    const std::unique_ptr<const Crypt> _crypt;
    const Ref<KeyValueStore> _notes; // keeps the device's notes in memory where they can't be stored
    const Ref<ScreenServices> _screen;
    const Ref<SceneNavigator> _scenes;
    const Ref<ServerGateway> _gateway;
    const Ref<Ads> _ads;
    const Ref<Sharing> _sharing;
};
