#include "social/SocialInfo.h"

#include "base/Crypt.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/util/KeyValueStore.h"
#include "runtime/Runtime.h"
#include "social/Ads.h"
#include "social/DeviceNotes.h"
#include "social/SceneNavigator.h"
#include "social/ServerGateway.h"
#include "social/Sharing.h"
#include "social/SoccerMenu.h"
#include "social/UserTable.h"
#include "social/payment/PaymentAndroid2.h"
#include "social/payment/PaymentIOS.h"

namespace {

Ref<SocialInfo> session;

const QString gatewayPath = "ptf/amfphp2.1/";
const QString sharedLibrary = "Common";
const QString widgets = "Common/widgets.svg";
const QString practiceMovie = "PracticeMovie";
const QString loadingIndicator = "Loading";

Ref<PurchaseService> makePayment()
{
    const Platform& platform = Platform::instance();
    if (runsOnIos())
        return make<PaymentIOS>(platform.transactionStore);
    return make<PaymentAndroid2>(platform.inventoryStore, Settings::instance().apiKey);
}

bool hasHome(const SocialInfo& info)
{
    return !info.seid.isEmpty() && info.menu->onDisplay();
}

Ref<Clip> createFrom(const QString& module, const QString& name)
{
    return Runtime::instance().library.isFrom(name, module) ? create(name) : nullptr;
}

} // namespace

SocialInfo& SocialInfo::instance()
{
    if (!session)
        session = make<SocialInfo>();
    return *session;
}

void SocialInfo::end()
{
    session = nullptr;
}

SocialInfo::SocialInfo()
    : db(make<DBSqlLite>("PitchFiesta", "PitchFiesta.db")),
      userTable(make<UserTable>(db, Crypt(Settings::instance().cryptKey))),
      payment(makePayment()),
      _crypt(std::make_unique<const Crypt>(Settings::instance().cryptKey)),
      _notes(KeyValueStore::open(deviceNotesStore())),
      _screen(make<ScreenServices>()),
      _scenes(make<SceneNavigator>(_screen)),
      _gateway(make<ServerGateway>(Settings::instance().baseUrl() + gatewayPath, _screen,
          ServerGateway::Session{{this, &SocialInfo::goHome}, {this, [this] { returnTitle(); }},
              {payment.get(), &PurchaseService::refreshBalance}, [this] { return hasHome(*this); }})),
      _ads(make<Ads>()),
      _sharing(make<Sharing>(Handler<const Alert&>{_screen.get(), &ScreenServices::alert}))
{
    for (const QString& module : {sharedLibrary, practiceMovie, loadingIndicator})
        Runtime::instance().library.load(Platform::instance().package.filePath(module));
}

SocialInfo::~SocialInfo() = default;

void SocialInfo::amfService(Handler<const Value&> onSuccess, Handler<const Value&> onFault, const QString& command,
    const Value& args, Handler<> onEnd, CallMode mode)
{
    _gateway->send(std::move(onSuccess), std::move(onFault), command, args, std::move(onEnd), mode);
}

void SocialInfo::readInBackground(const Handler<>& read)
{
    _gateway->readInBackground(read);
}

void SocialInfo::endSession()
{
    _gateway->dropCalls();
    _screen->stopLoading();
    if (!seid.isEmpty()) // otherwise the dialog says why the login has failed
        _screen->dropQuestions();
    seid.clear();
}

// Without a session there is no home: the user returns to the title, or stays on the screen while they sign up. Just
// after the login nothing is to be done, since the game goes on to the home by itself.
void SocialInfo::goHome()
{
    const bool isSigningUp = uid.isEmpty() || createSubAccount;
    if (hasHome(*this))
        moveScene(Scene::ground);
    else if (seid.isEmpty() && !isSigningUp)
        returnTitle();
}

void SocialInfo::storePracticeCount()
{
    userTable->set({{"pretime", currentTime}, {"stamina", stamina}});
}

// An empty account, from an incomplete reply, must not replace the old one.
void SocialInfo::changeAccount(const QString& account, const Handler<>& onSuccess)
{
    if (account.isEmpty() || !userTable->setAccount(account))
        return alert("アカウントを切り替えられませんでした。", "空き容量をご確認の上、もう一度お試しください。");
    uid = account;
    onSuccess();
}

const QString& SocialInfo::baseUrl() const
{
    return Settings::instance().baseUrl();
}

const QString& SocialInfo::filepath() const
{
    return Settings::filepath;
}

Container* SocialInfo::stage() const
{
    return Runtime::instance().stage;
}

Ref<Clip> SocialInfo::getClassFromCommon(const QString& name) const
{
    const Library& library = Runtime::instance().library;
    return library.isPicture(name) && library.fileOf(name) != widgets ? createFrom(sharedLibrary, name) : nullptr;
}

Ref<Clip> SocialInfo::getClassFromPracticeMovie(const QString& name) const
{
    return createFrom(practiceMovie, name);
}

Ref<KeyValueStore> SocialInfo::getSharedObject(const QString& filename) const
{
    return KeyValueStore::open(filename);
}

std::optional<QString> SocialInfo::encrypt(const QString& text) const
{
    return _crypt->encrypt(text);
}

std::optional<QString> SocialInfo::decrypt(const QString& text) const
{
    return text.isEmpty() ? text : _crypt->decrypt(text);
}

qint64 SocialInfo::ctid() const
{
    return _scenes->ctid();
}

void SocialInfo::setCtid(qint64 club)
{
    _scenes->setCtid(club);
}

void SocialInfo::moveScene(const QString& scene, int returnFlag)
{
    _scenes->moveScene(scene, returnFlag);
}

void SocialInfo::addSceneOnStage(const QString& scene)
{
    _scenes->addSceneOnStage(scene);
}

void SocialInfo::removeSceneOnStage(const QString& scene)
{
    _scenes->removeSceneOnStage(scene);
}

void SocialInfo::startLoading()
{
    _screen->startLoading();
}

void SocialInfo::stopLoading()
{
    _screen->stopLoading();
}

bool SocialInfo::loadingFlag() const
{
    return _screen->loading();
}

void SocialInfo::alert(const QString& title, const QString& message, const QString& button1, Handler<> callback1,
    const QString& button2, Handler<> callback2)
{
    _screen->alert({title, message, {button1, std::move(callback1)}, {button2, std::move(callback2)}});
}

void SocialInfo::onFadeIn(DisplayObject* object, Handler<> done)
{
    _screen->onFadeIn(object, std::move(done));
}

void SocialInfo::onFadeOut(DisplayObject* object, Handler<> done)
{
    _screen->onFadeOut(object, std::move(done));
}

void SocialInfo::onFadeInOutBlack(Handler<> atBlack, Handler<> done)
{
    _screen->onFadeInOutBlack(std::move(atBlack), std::move(done));
}

void SocialInfo::addAdInterstitial()
{
    _ads->addAdInterstitial();
}
