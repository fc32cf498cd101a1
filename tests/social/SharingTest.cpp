#include "social/Sharing.h"
#include "platform/Settings.h"
#include "social/Ads.h"
#include "social/AlertBox.h"
#include "tests/harness/RecordingBrowser.h"
#include "tests/harness/StageTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

class OutsideTest : public StageTest {
protected:
    OutsideTest() { platform.browser = browser; }

    const Ref<RecordingBrowser> browser = make<RecordingBrowser>();
};

class SharingTest : public OutsideTest {
protected:
    SharingTest()
    {
        Settings::instance().twitterAddress = "https://tweet.example/intent/tweet";
        Settings::instance().facebookAddress = "https://face.example/sharer.php";
        Settings::instance().androidStoreLink = "https://store.example/a?b=1&c";
    }

    QStringList takeLog() { return std::exchange(log, {}); }

    Alert asked;
    QStringList log;
    const Handler<> onComplete{screen.get(), [this] { log.append("complete"); }};
    const Handler<> onCancelld{screen.get(), [this] { log.append("cancelled"); }};
    const Ref<Sharing> sharing
        = make<Sharing>(Handler<const Alert&>{screen.get(), [this](const Alert& alert) { asked = alert; }});
};

TEST_F(SharingTest, handsOverTheWholeText)
{
    const QString msg = "\n【葉山】をGET！ 100% + @a/b*c?d#e&f=g;h~\n\"%2B\"";
    sharing->onWriteTwitter(msg, "https://a.example/?b=c+d");
    EXPECT_EQ(asked.message, msg);
    asked.button1.callback();
    sharing->onWriteLine(msg, "https://a.example/?b=c+d");
    asked.button1.callback();
    sharing->onWriteFacebook(msg);

    const std::pair<QString, QString> expected[] = {
        {"https://tweet.example/intent/tweet?text=", msg + "\nhttps://a.example/?b=c+d"},
        {"line://msg/text/", msg + "\n\nhttps://a.example/?b=c+d"},
        {"https://face.example/sharer.php?u=", "https://store.example/a?b=1&c"},
    };
    ASSERT_EQ(browser->opened.size(), 3);
    for (int i = 0; i < 3; ++i) {
        const auto& [start, text] = expected[i];
        ASSERT_TRUE(browser->opened[i].startsWith(start)) << qPrintable(browser->opened[i]);
        QByteArray received = browser->opened[i].mid(start.size()).toLatin1();
        EXPECT_FALSE(received.contains('&') || received.contains('#') || received.contains('/')) << received.data();
        EXPECT_EQ(QUrl::fromPercentEncoding(received.replace('+', ' ')), text); // as a web form is read
    }
}

TEST_F(SharingTest, countsAsMadeWhenTheUserStaysAway)
{
    for (const auto& [away, made] : {std::pair(4000, false), std::pair(4001, true)}) {
        sharing->onWriteLine("葉山", {}, {}, onComplete, onCancelld);
        EXPECT_FALSE(sharing->shareLineFlag());
        asked.button1.callback();
        EXPECT_TRUE(sharing->shareLineFlag());

        runtime.clock.setDeviceTime(runtime.clock.deviceTime() + away);
        sharing->completePendingShare();
        EXPECT_FALSE(sharing->shareLineFlag());
        sharing->completePendingShare();
        EXPECT_EQ(takeLog(), made ? QStringList{"complete"} : QStringList()) << away;
    }
}

TEST_F(SharingTest, isCancelledOnlyByTheUser)
{
    sharing->onWriteTwitter("葉山", {}, {}, onComplete, onCancelld);
    asked.button2.callback();
    EXPECT_THAT(browser->opened, IsEmpty());
    EXPECT_THAT(takeLog(), ElementsAre("cancelled"));

    browser->works = false; // as without the LINE app
    sharing->onWriteLine("葉山", {}, {}, onComplete, onCancelld);
    Alert(asked).button1.callback();
    EXPECT_EQ(asked.message, "この端末では開けませんでした。");
    EXPECT_FALSE(sharing->shareLineFlag());
    EXPECT_THAT(takeLog(), IsEmpty());
}

TEST_F(SharingTest, showsTheStageAgainAfterTheSheet)
{
    struct Sheet : ShareSheet {
        void open(Service, const QString&, const QString&, const QImage&, Handler<bool> onClose) override
        {
            close = onClose;
        }
        Handler<bool> close;
    };
    const Ref<Sheet> sheet = make<Sheet>();
    platform.shareSheet = sheet;
    const Ref<Picture> picture = make<Picture>();
    picture->setImage(image(stageWidth, stageHeight));
    runtime.stage->addChild(picture);
    const QImage before = runtime.picture();

    for (const bool sent : {true, false}) {
        sharing->onWriteFacebook("葉山", {}, {}, onComplete, onCancelld);
        EXPECT_NE(runtime.picture(), before);
        sheet->close(sent);
        EXPECT_EQ(runtime.picture(), before);
    }
    EXPECT_THAT(log, ElementsAre("complete", "cancelled"));
    EXPECT_THAT(browser->opened, IsEmpty());
}

class AdsTest : public OutsideTest {};

TEST_F(AdsTest, showsOneBannerPage)
{
    struct Pages : WebView {
        Ref<WebPage> show(const QUrl& address, const QRectF& area, Handler<const QUrl&> onLink) override
        {
            struct Page : WebPage {};
            const Ref<WebPage> shown = make<Page>();
            page = shown;
            log.append(address.query() + QString(" at %1,%2").arg(area.x()).arg(area.y()));
            follow = onLink;
            return shown;
        }
        Weak<WebPage> page;
        QStringList log;
        Handler<const QUrl&> follow;
    };
    const Ref<Pages> pages = make<Pages>();
    platform.webView = pages;
    const Ref<Ads> ads = make<Ads>();
    ads->per = 0.8875;

    ads->addAdBanner(483, 13);
    ads->addAdBanner(373, 507);
    EXPECT_EQ(ads->bx(), 373);
    pages->follow(QUrl("https://shop.example/"));
    pages->follow(QUrl("file:///etc/passwd"));
    EXPECT_THAT(browser->opened, ElementsAre("https://shop.example/"));
    EXPECT_TRUE(pages->page);

    ads->removeAdBanner();
    EXPECT_FALSE(pages->page);
    EXPECT_FALSE(ads->banner());
    ads->addAdBanner(373, 507);
    EXPECT_THAT(pages->log, ElementsAre("s=0.8875 at 483,13", "s=0.8875 at 373,507"));
}
