#include "social/SocialInfo.h"

#include "platform/Platform.h"
#include "platform/Settings.h"
#include "runtime/Runtime.h"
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
      _crypt(Settings::instance().cryptKey),
      _screen(make<ScreenServices>()),
      _scenes(make<SceneNavigator>(_screen)),
      _gateway(make<ServerGateway>(Settings::instance().baseUrl() + gatewayPath, _screen,
          Handler<>{this, &SocialInfo::goHome}, Handler<>{this, [this] { returnTitle(); }})),
      _ads(make<Ads>()),
      _sharing(make<Sharing>(Handler<const Alert&>{_screen.get(), &ScreenServices::alert}))
{
    for (const QString& module : {sharedLibrary, practiceMovie, loadingIndicator})
        Runtime::instance().library.load(Platform::instance().package.filePath(module));
}

SocialInfo::~SocialInfo() = default;

void SocialInfo::endSession()
{
    _gateway->dropCalls();
    _screen->stopLoading();
    if (!seid.isEmpty()) // else the user must still read why the login has failed
        _screen->dropAlerts();
    seid.clear();
}

// Without a session there is no home: the user can only log in again. Just after the login the way home goes on by
// itself.
void SocialInfo::goHome()
{
    if (seid.isEmpty())
        returnTitle();
    else if (menu->onDisplay())
        moveScene("ground");
}

void SocialInfo::storePracticeCount()
{
    userTable->set({{"pretime", currentTime}, {"stamina", stamina}}, {}, {});
}

void SocialInfo::changeAccount(const QString& account, const Handler<>& onSuccess)
{
    if (account.isEmpty()) // a reply that lacks it must not cost the user the old one
        return onFaultChangeAccount();
    userTable->setAccount(account, {this, [&] { onSuccessChangeAccount(account, onSuccess); }},
        {this, &SocialInfo::onFaultChangeAccount});
}

void SocialInfo::onSuccessChangeAccount(const QString& account, const Handler<>& onSuccess)
{
    uid = account;
    onSuccess();
}

void SocialInfo::onFaultChangeAccount()
{
    alert("アカウントを切り替えられませんでした。", "空き容量をご確認の上、もう一度お試しください。");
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

std::optional<QString> SocialInfo::decrypt(const QString& text) const
{
    return text.isEmpty() ? text : _crypt.decrypt(text);
}

void SocialInfo::call(
    const QString& command, Value args, ServerGateway::OnAnswer onSuccess, Handler<> onEnd, bool loading)
{
    if (args.isNothing())
        args = Value::record();
    args.set("session_id", seid);
    if (loading)
        startLoading();
    const QString name = command.startsWith("DOZID.") ? command : "DOZID." + command;
    _gateway->send(std::move(onSuccess), {}, name, args, std::move(onEnd), loading);
}
