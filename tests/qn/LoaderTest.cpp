#include "qn/util/KeyValueStore.h"
#include "qn/util/LoadChain.h"
#include "tests/harness/StageTest.h"

#include <QBuffer>
#include <QDirIterator>

using testing::ElementsAre;

namespace {

const QString server = "http://server/data";

QByteArray png(const QImage& image)
{
    QByteArray bytes;
    QBuffer buffer(&bytes);
    image.save(&buffer, "PNG");
    return bytes;
}

} // namespace

class LoaderTest : public StageTest {
protected:
    void load(LoaderUtil* picture, const QString& path)
    {
        picture->loadurl(server, path, {screen.get(), [=, this](LoaderUtil* loaded) {
                                            EXPECT_EQ(loaded, picture);
                                            ++callbacks;
                                        }});
    }

    void store(const QString& path, const QImage& image)
    {
        const Ref<LoaderUtil> loader = make<LoaderUtil>();
        loader->loadurl(server, path);
        ASSERT_TRUE(http->answer({200, png(image)}));
    }

    const QByteArray whole = png(image(40, 20, QColor(255, 0, 0, 128)));
    const Ref<LoaderUtil> picture = make<LoaderUtil>();
    int callbacks = 0;
};

TEST_F(LoaderTest, everyLoadCallsBackOnceAndKeepsOnlyPictures)
{
    QImage wall(5700, 5700, QImage::Format_Mono);
    wall.fill(0);
    const struct {
        const char* what;
        HttpAnswer answer;
        bool good;
    } cases[] = {
        {"no answer", {0, {}, "The network is gone."}, false},
        {"missing file", {404, whole}, false},
        {"a page in place of the picture", {200, "<svg xmlns='http://www.w3.org/2000/svg' width='9'/>"}, false},
        {"half a picture", {200, whole.first(whole.size() / 2)}, false},
        {"much larger than the stage", {200, png(wall)}, false},
        {"picture", {200, whole}, true},
    };
    for (const auto& [what, answer, good] : cases) {
        SCOPED_TRACE(what);
        callbacks = 0;
        load(picture, "/a.png");
        EXPECT_EQ(callbacks, 0);
        EXPECT_TRUE(http->answer(answer));
        EXPECT_EQ(callbacks, 1);
        EXPECT_EQ(KeyValueStore::anyStored(), good);
        EXPECT_EQ(picture->image().size(), good ? QSize(40, 20) : QSize(1, 1));
        EXPECT_EQ(picture->image().pixelColor(0, 0), good ? QColor(255, 0, 0, 128) : QColor(0, 0, 0, 0));

        picture->remove();
        load(picture, "/a.png");
        EXPECT_EQ(callbacks, good ? 2 : 1) << "only a stored picture is there at once";
        picture->remove();
        EXPECT_FALSE(http->answer({200, whole}));
    }
}

TEST_F(LoaderTest, whatComesWhileTheUserLooksOnAppearsSoftlyAndKeepsItsOpacity)
{
    const auto strength = [&] { return picture->snapshot({1, 1}).pixelColor(0, 0).alphaF(); };
    Runtime::instance().stage->addChild(picture);
    picture->setOpacity(0.5);
    load(picture, "/a.png");
    http->answer({200, png(image(4, 4, Qt::red))});
    EXPECT_GT(strength(), 0) << "something is seen at once";
    EXPECT_LT(strength(), 0.5);
    EXPECT_TRUE(Runtime::instance().needsDrawing);
    runFrames(1);
    const Ref<LoaderUtil> nextRow = make<LoaderUtil>();
    Runtime::instance().stage->addChild(nextRow);
    load(nextRow, "/a.png");
    EXPECT_EQ(nextRow->snapshot({1, 1}), picture->snapshot({1, 1})) << "they appear together";
    runFrames(2);
    EXPECT_EQ(strength(), 1);
    EXPECT_EQ(picture->opacity(), 0.5);

    load(picture, "/a.png");
    EXPECT_EQ(strength(), 1) << "the device has it";
}

TEST_F(LoaderTest, showsAHugePictureWithoutFillingTheDevice)
{
    load(picture, "/a.png");
    EXPECT_TRUE(http->answer({200, png(image(3000, 1000, Qt::red))}));
    EXPECT_EQ(picture->image().size(), QSize(3000, 1000));
    EXPECT_FALSE(KeyValueStore::anyStored());
}

TEST_F(LoaderTest, handsPicturesOverInTheirOrderAndOnlyToThoseWhoStillWait)
{
    const QByteArray large = png(image(3000, 2000));
    std::vector<Ref<LoaderUtil>> loaders;
    QStringList log;
    for (const char* const path : {"/large.png", "/removed.png", "/gone.png", "/broken.png", "/small.png"}) {
        loaders.push_back(make<LoaderUtil>());
        loaders.back()->loadDirectly(server, path, {screen.get(), [&log, path] { log.append(path); }});
        const Ref<PendingHttp::Request> request(http->requests.back().get());
        request->done({200, path == QString("/large.png") ? large : path == QString("/broken.png") ? "png" : whole});
    }
    EXPECT_TRUE(log.isEmpty()) << "no frame waits for them";
    loaders[1]->remove();
    loaders[2] = nullptr;

    awaitThreads();
    QCoreApplication::sendPostedEvents();
    EXPECT_THAT(log, ElementsAre("/large.png", "/broken.png", "/small.png"));
    EXPECT_EQ(loaders[0]->image().size(), QSize(3000, 2000));
    EXPECT_EQ(loaders[3]->image().size(), QSize(1, 1));
    EXPECT_FALSE(KeyValueStore::anyStored());
}

TEST_F(LoaderTest, readsAGifToo) // the flags of a match
{
    load(picture, "/flag/a.gif");
    http->answer({200, QByteArray::fromBase64("R0lGODlhAQABAIAAAP8AAAAAACwAAAAAAQABAAACAkQBADs=")});
    EXPECT_EQ(picture->image().pixelColor(0, 0), QColor(Qt::red));
}

TEST_F(LoaderTest, givesUpAfter240Frames)
{
    load(picture, "/a.png");
    runFrames(240);
    EXPECT_EQ(callbacks, 0);
    runFrames(1);
    EXPECT_EQ(callbacks, 1);
    EXPECT_FALSE(http->answer({200, whole}));
    runFrames(241);
    EXPECT_EQ(callbacks, 1);
}

TEST_F(LoaderTest, takesADamagedStoreForNone)
{
    store("/a.png", image(4, 4));
    for (QDirIterator file(device.filePath("stores"), QDir::Files); file.hasNext();)
        QFile::resize(file.next(), 50);
    load(picture, "/a.png");
    EXPECT_TRUE(http->answer({200, whole}));
    EXPECT_EQ(picture->image().size(), QSize(40, 20));
}

TEST_F(LoaderTest, sharesPixelsAmongAllWhoShowThem)
{
    const Ref<LoaderUtil> other = make<LoaderUtil>();
    load(picture, "/a.png");
    load(other, "/a.png");
    http->answer({200, whole});
    http->answer({200, whole});
    EXPECT_EQ(picture->image().cacheKey(), other->image().cacheKey());

    picture->remove();
    EXPECT_EQ(other->image().pixelColor(0, 0), QColor(255, 0, 0, 128));
    picture->loadurl("http://elsewhere", "/a.png");
    EXPECT_EQ(picture->image().cacheKey(), other->image().cacheKey());
}

TEST_F(LoaderTest, readsPackagedPicturesFromTheirFolderOnly)
{
    picture->loadurl("empty", "/card_empty.png");
    EXPECT_GT(picture->image().width(), 1);
    picture->loadurl("empty", "/../coach/trainer_chara_basic.png");
    EXPECT_EQ(picture->image().width(), 1);
    EXPECT_TRUE(http->requests.size() == 0);
}

TEST_F(LoaderTest, fitsPicturesIntoItsBox)
{
    const struct {
        QSizeF box;
        QSize picture;
        QSizeF shown;
    } cases[] = {
        {{108, 96}, {300, 280}, {108, 100.8}}, // 192 units too wide, 184 too high
        {{108, 96}, {120, 108}, {120 * 96 / 108.0, 96}},
        {{108, 96}, {100, 90}, {100, 90}},
        {LoaderUtil::anySize, {300, 280}, {300, 280}},
    };
    const Ref<LoaderUtil> fitted = make<LoaderUtil>(QSizeF(108, 96));
    for (const auto& [box, size, shown] : cases) {
        const QString path = QString("/%1.png").arg(size.width());
        const Ref<LoaderUtil> own = make<LoaderUtil>(box);
        for (LoaderUtil* loader : {own.get(), box == cases[0].box ? fitted.get() : own.get()}) {
            loader->loadurl(server, path);
            http->answer({200, png(image(size.width(), size.height()))});
            EXPECT_NEAR(loader->width(), shown.width(), 1e-9);
            EXPECT_NEAR(loader->height(), shown.height(), 1e-9);
            EXPECT_NEAR(loader->x(), -shown.width() / 2, 1e-9);
            EXPECT_NEAR(loader->y(), -shown.height() / 2, 1e-9);
        }
    }
}

TEST_F(LoaderTest, aPixelIsAUnitUnlessTheFileSaysOtherwise)
{
    const std::pair<const char*, QSizeF> cases[]
        = {{"2", {20, 10}}, {"", {40, 20}}, {"0", {40, 20}}, {"-2", {40, 20}}, {"5000", {40, 20}}, {"nan", {40, 20}}};
    runtime.stage->addChild(picture);
    for (const auto& [text, size] : cases) {
        SCOPED_TRACE(text);
        QImage file = image(40, 20);
        file.setDotsPerMeterX(5669);
        file.setDotsPerMeterY(5669);
        file.setText("PixelsPerUnit", text);
        const QString path = QString("/%1.png").arg(text);
        store(path, file);
        load(picture, path); // from the device
        EXPECT_EQ(picture->bounds().size(), size);
        const QImage shown = runtime.picture();
        EXPECT_EQ(shown.pixelColor(18, 8), Qt::green);
        EXPECT_EQ(shown.pixelColor(22, 12) == Qt::green, size.width() == 40);
    }

    const Ref<LoaderUtil> fitted = make<LoaderUtil>(QSizeF(30, 30));
    load(fitted, "/2.png");
    EXPECT_EQ(fitted->boundsInParent(), QRectF(-10, -5, 20, 10)) << "it fits as it is";
}

class LoadChainTest : public LoaderTest {
protected:
    std::vector<PictureToLoad> pictures(int count)
    {
        for (int i = 0; i < count; ++i)
            loaders.push_back(make<LoaderUtil>());
        std::vector<PictureToLoad> list;
        for (int i = 0; i < count; ++i)
            list.push_back({loaders[size_t(i)], server, QString("/%1.png").arg(i),
                {screen.get(), [=, this] { log.append(QString::number(i)); }}});
        return list;
    }

    const Handler<> end{screen.get(), [this] { log.append("end"); }};
    std::vector<Ref<LoaderUtil>> loaders;
    QStringList log;
};

TEST_F(LoadChainTest, loadsInOrderPastFailuresAndGaps)
{
    const std::vector<PictureToLoad> list = pictures(4);
    loaders[2] = nullptr;
    loadInTurn(screen, list, {.onCompleteAll = end});
    EXPECT_TRUE(http->answer({200, whole}));
    EXPECT_TRUE(http->answer({404, {}}));
    EXPECT_EQ(http->requests.size(), 1);
    EXPECT_TRUE(http->answer({200, whole}));
    EXPECT_THAT(log, ElementsAre("0", "1", "3", "end"));

    log.clear();
    loadInTurn(screen, pictures(0), {.onCompleteAll = end});
    EXPECT_THAT(log, ElementsAre("end"));
}

TEST_F(LoadChainTest, runsAThousandStoredPicturesInOneCallWithoutDeepCalls)
{
    store("/0.png", image(2, 2));
    std::vector<PictureToLoad> list = pictures(1000);
    std::vector<quintptr> depths;
    for (PictureToLoad& item : list) {
        item.path = "/0.png";
        item.onComplete = {screen.get(), [&] { depths.push_back(quintptr(__builtin_frame_address(0))); }};
    }
    loadInTurn(screen, list);
    ASSERT_EQ(depths.size(), 1000);
    EXPECT_EQ(depths.front(), depths.back());
}

TEST_F(LoadChainTest, pausesBeforeTheLoadsThatItIsToldTo)
{
    store("/0.png", image(2, 2));
    const auto loadedAtOnce = [&](int pauseEvery) {
        std::vector<PictureToLoad> list = pictures(25);
        for (PictureToLoad& item : list)
            item.path = "/0.png";
        log.clear();
        loadInTurn(screen, list, {.pause = 0.1s, .pauseEvery = pauseEvery, .onCompleteAll = end});
        return log.size();
    };
    EXPECT_EQ(loadedAtOnce(10), 9);
    runtime.run(0.1s);
    EXPECT_EQ(log.size(), 19);
    runtime.run(0.1s);
    EXPECT_EQ(log.size(), 26);

    EXPECT_EQ(loadedAtOnce(1), 1);
    runtime.run(2.3s);
    EXPECT_EQ(log.size(), 24);
    runtime.run(0.1s);
    EXPECT_EQ(log.size(), 26);
}

TEST_F(LoadChainTest, loadsOneInEachFrameWhereItIsToWaitForTheNext)
{
    int loaded = 0;
    const auto load = [&](int, const Handler<>& next) {
        ++loaded;
        next();
    };
    loadInTurn(100, {screen.get(), load}, {.pause = untilNextFrame});
    for (int frames = 1; frames <= 100; ++frames) {
        runtime.runFrame();
        ASSERT_EQ(loaded, frames);
    }
}

TEST_F(LoadChainTest, endsWithItsScreenOrWhenStopped)
{
    const auto loadTwo = [&] {
        loaders.clear();
        const Ref<LoadChain> chain = loadInTurn(screen, pictures(2), {.pause = 0.1s, .onCompleteAll = end});
        http->answer({200, whole});
        return chain;
    };
    loadTwo()->stop();
    runtime.run(1s);
    EXPECT_TRUE(http->requests.empty());
    EXPECT_THAT(log, ElementsAre("0"));

    KeyValueStore::open("picture /0.png")->clear();
    loadTwo();
    screen->endLife();
    runtime.run(1s);
    EXPECT_TRUE(http->requests.empty());
    EXPECT_THAT(log, ElementsAre("0", "0"));
}

TEST_F(LoadChainTest, loadsWhatIsNoPicture)
{
    std::vector<Handler<>> waiting;
    loadInTurn(3,
        {screen.get(),
            [&](int i, const Handler<>& next) {
                log.append(QString::number(i));
                waiting.emplace_back(screen.get(), next);
            }},
        {.onCompleteAll = end});
    for (size_t i = 0; i < 3; ++i) {
        EXPECT_EQ(log.size(), i + 1);
        ASSERT_EQ(waiting.size(), i + 1);
        const Handler<> next = waiting[i];
        next();
    }
    EXPECT_THAT(log, ElementsAre("0", "1", "2", "end"));
}
