#include "base/SourcePath.h"
#include "base/Trace.h"
#include "desktop/Desktop.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "runtime/Runtime.h"
#include "server/DirectHttp.h"
#include "social/SocialInfo.h"
#include "social/payment/PurchaseService.h"
#include "tests/harness/LocalTransactionStore.h"

#include <QTemporaryDir>

#include <gmock/gmock.h>

#include <optional>

using testing::ElementsAre;

namespace {

const char product[] = "qn_120";
constexpr int bought = 130; // QN$

// Simulates a phone whose program can be cut off at any moment and started again. The server and its store go on.
class Phone {
public:
    explicit Phone(const QString& system)
    {
        Platform& platform = Platform::instance();
        platform.system = system;
        platform.storage = QDir(_storage.path());
        platform.package = QDir(sourcePath("modules"));
        Settings::instance().setBaseUrl("http://test/");
        start();
    }
    ~Phone() { cutOff(); }

    void start()
    {
        _http = make<DirectHttp>(server);
        Platform::instance().http = _http;
        useLocalStore(sheet);
        Platform::instance().transactionStore = make<LocalTransactionStore>(sheet);
        _runtime.emplace();
        SocialInfo::instance().seid = server.session();
    }

    void cutOff()
    {
        SocialInfo::end();
        _runtime.reset();
        Platform::instance().http = nullptr;
        _http = nullptr;
    }

    void buy(const QString& productId = product)
    {
        outcome.clear();
        SocialInfo::instance().payment->executePayment(productId,
            {_user.get(),
                [this](PurchaseService::Balance money) {
                    outcome += "success";
                    balance = money;
                }},
            {_user.get(), [this] { outcome += "fault"; }}, {_user.get(), [this] { outcome += "cancel"; }});
    }

    // The store sells, but the program ends before it is notified.
    void buyAndCutOff(const QString& productId)
    {
        buy(productId);
        cutOff();
        start();
    }

    void readProducts(const QStringList& productIds)
    {
        outcome.clear();
        SocialInfo::instance().payment->getProductDetails(productIds,
            {_user.get(),
                [this](const std::vector<StoreProductRecord>& found) {
                    outcome += "read";
                    products = found;
                }},
            {_user.get(), [this] { outcome += "fault"; }});
        finish();
    }

    // Checks for pending receipts, as a login does.
    void check(const QStringList& productIds = {"ticket_120", "QN_120"})
    {
        outcome.clear();
        PurchaseService& payment = *SocialInfo::instance().payment;
        payment.setProductId(productIds);
        payment.checkPendingReceipt({_user.get(), [this](PurchaseService::Balance money) {
                                         outcome += "checked";
                                         balance = money;
                                     }});
    }

    void runFrame()
    {
        _http->deliver();
        _runtime->runFrame();
    }

    void finish()
    {
        for (int frame = 0; frame < 30 * framesPerSecond && outcome.isEmpty(); ++frame)
            runFrame();
    }

    qint64 money() const { return server.payload("DOZID.readGoodsQNList")["player"]["money"].integer(); }
    QString creditCommand() const { return runsOnIos() ? "DOZID.purchaseQN" : "DOZID.purchaseQNAndroid"; }
    std::vector<Value> credits() const { return server.callsOf(creditCommand()); }

    Ref<PurchaseSheet> sheet = make<PurchaseSheet>(); // from the next start on
    LocalServer server;
    QStringList outcome; // what the last call reported: exactly one word
    PurchaseService::Balance balance;
    std::vector<StoreProductRecord> products;

private:
    const Ref<Object> _user = make<Container>();
    QTemporaryDir _storage;
    Ref<DirectHttp> _http;
    std::optional<Runtime> _runtime;
};

const QString systems[] = {"iPhone", "Android"};

} // namespace

// A cut comes either before a request has reached the server, or before its answer has reached the phone. A purchase is
// a chain of requests, so these are all possible moments.
TEST(PaymentTest, purchaseOutlivesACutAtEveryStep)
{
    TraceCapture log;
    for (const QString& system : systems) {
        for (const bool requestIsLost : {true, false}) {
            bool isOver = false;
            for (int answers = 0; !isOver; ++answers) {
                SCOPED_TRACE(QString("%1, %2 answers, request lost: %3")
                                 .arg(system)
                                 .arg(answers)
                                 .arg(requestIsLost)
                                 .toStdString());
                Phone phone(system);
                const qint64 before = phone.money();
                const auto loseRequest = [&](int answer) {
                    if (requestIsLost && answer == answers)
                        phone.server.silence(LocalServer::everyCommand);
                };
                loseRequest(0);
                phone.buy();
                for (int answer = 1; answer <= answers; ++answer) {
                    loseRequest(answer);
                    phone.runFrame();
                }
                isOver = !phone.outcome.isEmpty();
                const bool isPaid = answers > 0 || !requestIsLost;

                phone.cutOff();
                phone.server.recover();
                phone.start();
                size_t credits = phone.credits().size();
                SocialInfo::instance().uid = "another account";
                phone.check();
                phone.finish();
                EXPECT_EQ(phone.credits().size(), credits) << "it goes to who has not paid";

                SocialInfo::instance().uid = "";
                phone.check();
                phone.finish();
                EXPECT_EQ(phone.money(), before + (isPaid ? bought : 0));

                credits = phone.credits().size();
                phone.check();
                phone.finish();
                EXPECT_THAT(phone.outcome, ElementsAre("checked"));
                EXPECT_EQ(phone.credits().size(), credits) << "the store holds something open";

                for (const Value& credit : phone.credits()) {
                    for (const Value& secret :
                        {credit["receipt"], credit["get"]["signedData"], credit["get"]["signature"]}) {
                        EXPECT_FALSE(!secret.isNothing() && log.lines.join("").contains(secret.text()));
                    }
                }
                ASSERT_LT(answers, 10);
            }
        }
    }
}

TEST(PaymentTest, failureIsToldAndCostsNothing)
{
    struct Case {
        const char *system, *failing, *outcome;
        bool paid;
    };
    for (const Case& c : {
             Case{"iPhone", "STORE.writePurchase", "fault", false},
             Case{"iPhone", "STORE.readInventory", "fault", true},
             Case{"iPhone", "DOZID.purchaseQN", "fault", true},
             Case{"iPhone", "STORE.writeClose", "success", true},
             Case{"Android", "STORE.writePurchase", "cancel", false},
             Case{"Android", "STORE.readInventory", "fault", true},
             Case{"Android", "DOZID.purchaseQNAndroid", "fault", true},
             Case{"Android", "STORE.writeClose", "success", true},
         }) {
        SCOPED_TRACE(QString("%1, %2").arg(c.system, c.failing).toStdString());
        Phone phone(c.system);
        const qint64 before = phone.money();
        phone.server.fault(c.failing);
        phone.buy();
        phone.finish();
        EXPECT_THAT(phone.outcome, ElementsAre(c.outcome));
        EXPECT_EQ(phone.balance == before + bought, phone.outcome.contains("success"));

        phone.server.recover();
        phone.check();
        phone.finish();
        EXPECT_THAT(phone.outcome, ElementsAre("checked"));
        EXPECT_EQ(phone.money(), before + (c.paid ? bought : 0));
        EXPECT_EQ(phone.balance.has_value(), c.paid);
    }
}

TEST(PaymentTest, refusedPurchaseHoldsUpNoOther)
{
    for (const QString& system : systems) {
        SCOPED_TRACE(system.toStdString());
        Phone phone(system);
        const qint64 before = phone.money();
        for (const char* productId : {"qn_480", product})
            phone.buyAndCutOff(productId);

        phone.server.refuse(phone.creditCommand(), "メンテナンス中です。");
        phone.check({"qn_480", product});
        while (phone.credits().empty())
            phone.runFrame();
        phone.server.recover();
        phone.finish();
        EXPECT_EQ(phone.money(), before + (runsOnIos() ? bought : 550)); // an Android device begins with the last one
        phone.check({"qn_480", product});
        phone.finish();
        EXPECT_EQ(phone.money(), before + 550 + bought);
    }
}

// A purchase that an earlier run has left open is not sold again. The store reports that in one of two ways. Any other
// error may mean the same, or that the user has cancelled.
TEST(PaymentTest, ownedProductIsCreditedInPlaceOfBeingSold)
{
    const QString error = "Unable to buy item (response: 7:Item Already Owned)";
    for (const QString& answer : {QString("owned"), error, QString("no answer")}) {
        SCOPED_TRACE(answer.toStdString());
        Phone phone("Android");
        const qint64 before = phone.money();
        phone.buyAndCutOff(product);
        phone.server.reply("STORE.writePurchase", {{"outcome", answer}});
        phone.buy(); // no login has checked this product
        phone.finish();
        EXPECT_THAT(phone.outcome, ElementsAre("success"));
        EXPECT_EQ(phone.balance, before + bought);

        phone.buy(); // the store still gives this answer, but no purchase is open
        phone.finish();
        EXPECT_THAT(phone.outcome, ElementsAre(answer == "no answer" ? "cancel" : "fault"));
        EXPECT_EQ(phone.money(), before + bought);
    }
}

TEST(PaymentTest, nobodyIsCreditedWhatAnotherAccountHasBought)
{
    Phone phone("Android");
    const qint64 before = phone.money();
    SocialInfo::instance().uid = "another account";
    phone.buyAndCutOff(product);
    phone.check();
    phone.finish();
    phone.buy();
    phone.finish();
    EXPECT_THAT(phone.outcome, ElementsAre("fault")) << "the store sells one at a time";
    EXPECT_EQ(phone.money(), before);
    SocialInfo::instance().uid = "another account";
    phone.check();
    phone.finish();
    EXPECT_EQ(phone.money(), before + bought);
}

TEST(PaymentTest, storeDescribesTheProductsThatItHas)
{
    for (const QString& system : systems) {
        SCOPED_TRACE(system.toStdString());
        Phone phone(system);
        phone.readProducts({"QN_4800", "unknown"});
        ASSERT_EQ(phone.products.size(), 1);
        const StoreProductRecord& record = phone.products.front();
        EXPECT_EQ(record.price, 4800);
        EXPECT_EQ(record.title, runsOnIos() ? "6,200QN$ (ピッチフィエスタ)" : "6,200QN$");

        phone.server.fault("STORE.readInventory");
        phone.readProducts({product});
        EXPECT_THAT(phone.outcome, ElementsAre("fault"));
    }
}

// Two transactions are open, and the server refuses one of them.
TEST(PaymentTest, successIsThatOfThePurchaseJustMade)
{
    for (const bool newOneIsFirst : {true, false}) {
        for (const bool firstIsRefused : {true, false}) {
            Phone phone("iPhone");
            const auto open = [](const char* order) { return Value{{"order", order}, {"receipt", order}}; };
            phone.server.reply("STORE.writePurchase", {{"outcome", "bought"}, {"order", newOneIsFirst ? "1" : "2"}});
            phone.server.reply("STORE.readInventory", {{"purchases", Value::list({open("1"), open("2")})}});
            phone.server.reply(phone.creditCommand(), {{"money", "4630.00"}});
            const auto refuseIf = [&](bool refused) {
                refused ? phone.server.answerStatus(phone.creditCommand(), 0) : phone.server.recover();
            };
            refuseIf(firstIsRefused);
            phone.buy();
            while (phone.credits().empty())
                phone.runFrame();
            refuseIf(!firstIsRefused);
            phone.finish();
            const bool isCredited = newOneIsFirst != firstIsRefused;
            EXPECT_THAT(phone.outcome, ElementsAre(isCredited ? "success" : "fault"));
            EXPECT_EQ(phone.balance == 4630, isCredited);
            EXPECT_EQ(phone.credits().size(), 2);
        }
    }
}

// Until the purchase has ended, the indicator keeps the user from leaving the shop, opening it again and paying a
// second time.
TEST(PaymentTest, anIphoneSendsAFailedReceiptAgain)
{
    for (const QString& system : systems) {
        Phone phone(system);
        phone.server.fault(phone.creditCommand());
        SocialInfo::instance().startLoading();
        phone.buy();
        while (phone.outcome.isEmpty()) {
            EXPECT_TRUE(SocialInfo::instance().loadingFlag());
            phone.runFrame();
        }
        EXPECT_EQ(phone.credits().size(), runsOnIos() ? 3 : 1);
    }
}

TEST(PaymentTest, aBalanceThatTheCreditLacksIsRead)
{
    for (const QString& system : systems) {
        Phone phone(system);
        phone.server.reply(phone.creditCommand(), "credited");
        phone.buy();
        phone.finish();
        EXPECT_THAT(phone.outcome, ElementsAre("success"));
        EXPECT_EQ(phone.balance, phone.money());
    }
}

TEST(PaymentTest, whatIsApprovedLaterIsCreditedThen)
{
    struct Parents : PurchaseSheet {
        void ask(const QString&, Handler<const QString&> onAnswer) override { onAnswer("approved later"); }
    };
    Phone phone("iPhone");
    phone.cutOff();
    phone.sheet = make<Parents>();
    phone.start();
    const qint64 before = phone.money();
    const Ref<Object> screen = make<Container>();
    qint64 shown = before;
    SocialInfo::instance().payment->onBalance = {screen.get(), [&](qint64 money) { shown = money; }};
    phone.buy();
    phone.finish();
    EXPECT_THAT(phone.outcome, ElementsAre("fault"));
    EXPECT_EQ(phone.money(), before);
    for (int frame = 0; frame < 31 * framesPerSecond; ++frame)
        phone.runFrame();
    EXPECT_EQ(phone.money(), before + bought);
    EXPECT_EQ(shown, before + bought);
}

TEST(PaymentTest, aComputerWithoutTheLocalServerHasNoStore)
{
    Platform& platform = Platform::instance();
    const Platform before = platform;
    {
        Phone phone("Linux");
        platform.inventoryStore = nullptr;
        const Platform ofPhone = platform;
        qputenv("SDL_AUDIODRIVER", "none");
        useDesktop();
        EXPECT_FALSE(platform.inventoryStore);
        platform = ofPhone;
        SocialInfo::end();
        phone.check();
        EXPECT_THAT(phone.outcome, ElementsAre("checked"));
        phone.readProducts({product});
        EXPECT_THAT(phone.outcome, ElementsAre("read"));
        EXPECT_TRUE(phone.server.calls().empty());
    }
    platform = before;
}
