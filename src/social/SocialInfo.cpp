#include "social/SocialInfo.h"

#include "classes/main/SoccerMenu.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/payment/PaymentAndroid2.h"
#include "qn/payment/PaymentIOS.h"
#include "runtime/Runtime.h"

namespace {

Ref<SocialInfo> session;

const QString gatewayPath = QStringLiteral("ptf/amfphp2.1/");
const QString sharedLibrary = QStringLiteral("Common");
const QString practiceMovie = QStringLiteral("PracticeMovie");
const QString loadingIndicator = QStringLiteral("Loading");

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
    : db(make<DBSqlLite>(QStringLiteral("PitchFiesta"), QStringLiteral("PitchFiesta.db"))),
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
        moveScene(QStringLiteral("ground"));
}

void SocialInfo::changeAccount(const QString& account, const Handler<>& onSuccess)
{
    const Handler<> onFault(this, [this] {
        alert(QStringLiteral("アカウントを切り替えられませんでした。"),
            QStringLiteral("空き容量をご確認の上、もう一度お試しください。"));
    });
    if (account.isEmpty()) // a reply that lacks it must not cost the user the old one
        return onFault();
    userTable->setAccount(account,
        {this,
            [&] {
                uid = account;
                onSuccess();
            }},
        onFault);
}

const QString& SocialInfo::baseUrl() const
{
    return Settings::instance().baseUrl();
}

const QString& SocialInfo::filepath() const
{
    static const QString path = QStringLiteral("ptf/data");
    return path;
}

Container* SocialInfo::stage() const
{
    return Runtime::instance().stage;
}

Ref<Clip> SocialInfo::getClassFromCommon(const QString& name) const
{
    return createFrom(sharedLibrary, name);
}

Ref<Clip> SocialInfo::getClassFromPracticeMovie(const QString& name) const
{
    return createFrom(practiceMovie, name);
}

std::optional<QString> SocialInfo::decrypt(const QString& text) const
{
    return text.isEmpty() ? text : _crypt.decrypt(text);
}
