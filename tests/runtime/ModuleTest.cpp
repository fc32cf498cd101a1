/*
 * Writes small SVG modules to a temporary folder, loads them into the runtime's library, makes
 * clips from their symbols by name, and checks the errors, the tree of parts or the pixels of a
 * snapshot. A symbol must be loaded before it can be created, and each test starts with an empty
 * library. The last tests turn to the modules of the game itself: names must be unique, every
 * symbol must be creatable, and pictures that fill the stage must have no clear pixels.
 */
#include "base/SourcePath.h"
#include "platform/Platform.h"
#include "runtime/Picture.h"
#include "runtime/Runtime.h"
#include "runtime/StagePicture.h"
#include "runtime/TextField.h"
#include "social/SocialInfo.h"

#include <QDirIterator>
#include <QScopedValueRollback>
#include <QTemporaryDir>

#include <gmock/gmock.h>
#include <pugixml.hpp>

#include <clocale>

using testing::HasSubstr;

namespace {

// Asks for two parts, which the error cases below leave out or give the wrong kind. The dot in the
// second name is a path: main is looked for inside closeBtn. Members are set up in the order of
// declaration, so nameTxt is asked for first.
class NamePanel : public Clip {
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<> _closeBtn{this, "closeBtn.main"};
};
// Ties the class to its name before any test runs. The cases below reach it both by a symbol with
// this id and by game:class.
const SymbolClass<NamePanel> namePanel("NamePanel");

class ModuleTest : public testing::Test {
protected:
    // This body runs before the members are destroyed, so the session ends while the runtime still
    // exists.
    ~ModuleTest() override { SocialInfo::end(); } // a loaded class may have created it

    // Loads a module of one file with these symbols.
    void load(const QByteArray& symbols, const QString& module = "Trial")
    {
        const QDir folder(_folder.filePath(module));
        folder.mkpath(".");
        QFile file(folder.filePath("trial.svg"));
        // A failed ASSERT leaves only this function, not the test that called it.
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(
            "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:game=\"urn:pitchfiesta:scene\">" + symbols + "</svg>");
        // Writes are buffered, so the file has to be closed before the library reads it.
        file.close();
        runtime.library.load(folder);
    }

    void loadTheGame()
    {
        const QDir modules(sourcePath("modules"));
        Platform::instance().package = modules; // some classes begin the session, which reads from it
        const QStringList all = modules.entryList(QDir::Dirs | QDir::NoDotAndDotDot);
        for (const QString& module : QStringList({"Common", "Main", "Families"}) + all) // the others build on these
            runtime.library.load(QDir(modules.filePath(module)));
    }

    // Makes a new clip each time and needs no stage. The symbol must be loaded, since create gives
    // null for an unknown name.
    QColor at(const QString& symbol, int x, int y) { return create(symbol)->snapshot({100, 100}).pixelColor(x, y); }

    Runtime runtime;

private:
    const QTemporaryDir _folder;
};

TEST_F(ModuleTest, saysWhatIsWrongAndWhere)
{
    // Each message is only a part of the expected text, so a case may leave out the file where it
    // adds nothing.
    const std::pair<const char*, const char*> cases[] = {
        {"<g id='NamePanel'><text game:part='nameTxt' game:box='9 9'/></g>",
            "Trial/trial.svg: NamePanel: part closeBtn.main is missing"},
        {"<g id='NamePanel'><g game:part='nameTxt'/></g>",
            "Trial/trial.svg: NamePanel: part nameTxt is of another kind"},
        {"<g id='Outer'><g game:part='panel' game:class='NamePanel'/></g>", "part nameTxt is missing"},
        {"<g id='NamePanel'><text game:part='nameTxt' game:box='9 9'/><g game:part='closeBtn'><g game:part='main'/></g>"
         "<g game:part='box' game:class='RowList'/><g game:part='upBtn'/></g>",
            "Trial/trial.svg: NamePanel: part downBtn is missing"},
        {"<g id='A'><g game:part='b' game:class='Nobody'/></g>", "Trial/trial.svg: A: <g> b: there is no class Nobody"},
        {"<g id='A'><use game:part='b' href='other.svg#B'/></g>", "Trial/trial.svg: A: <use> b: there is no symbol B"},
        {"<g id='A'><use href='#B'/></g><g id='B'><g><use href='#A'/></g></g>",
            "Trial/trial.svg: B: <use>: A holds itself"},
        {"<g id='A' game:like='A'/>", "A holds itself"},
        {"<g id='A'><text game:part='t'>?</text></g>", "A: <text> t: a text needs game:box"},
        {"<g id='A'><g game:prat='t'/></g>", "A: <g>: there is no game:prat"},
        {"<g id='A'><g game:part='t' game:keys='1 z=3'/></g>", "A: <g> t: does not understand the key z=3"},
        {"<g id='A'><g game:part='t'/><g game:part='t'/></g>", "A: there are two parts t"},
        {"<g id='A'><g game:part='t' game:mask='m'/></g>", "A: there is no part m"},
        {"<g id='A'><g game:on='2-x'/></g>", "A: <g>: does not understand the frames 2-x"},
        {"<g id='A' game:window='0 0 90'/>", "A: game:window takes 4 numbers"},
        {"<g id='A'><text game:box='9 9' class='valeu'/></g>", "A: <text>: there is no style valeu"},
        {"<g id='A'/><g id='A'/>", "Trial/trial.svg: A: is defined in Trial/trial.svg too"},
        {"<g id='A'><rect", "Trial/trial.svg: "},
    };
    for (const auto& [symbols, message] : cases) {
        SCOPED_TRACE(symbols);
        try {
            // Before is in order and comes first, yet it must not remain in the library either: a
            // module loads as a whole or not at all. That also lets the next case use the same
            // names again.
            load("<g id='Before'/>" + QByteArray(symbols));
            ADD_FAILURE() << "loaded";
        } catch (const ModuleError& error) {
            EXPECT_THAT(error.what(), HasSubstr(message));
        }
        EXPECT_TRUE(runtime.library.symbols().isEmpty());
    }
    EXPECT_THROW(runtime.library.load(QDir("/nowhere")), ModuleError);
}

TEST_F(ModuleTest, theFirstDefinitionWins)
{
    load("<g id='Flag'><rect width='50' height='50' fill='#f00'/></g>", "First");
    // Pole refers to the Flag beside it in its own file, but gets the red one, because First was
    // loaded earlier. The blue one is dropped without an error, unlike two of one name within a
    // module.
    load("<g id='Flag'><rect width='50' height='50' fill='#00f'/></g><g id='Pole'><use href='#Flag'/></g>", "Second");
    EXPECT_EQ(at("Pole", 5, 5), QColor(Qt::red));
    EXPECT_TRUE(runtime.library.isFrom("Flag", "First"));
    EXPECT_FALSE(runtime.library.isFrom("Flag", "Second"));
    EXPECT_FALSE(runtime.library.isFrom("Nothing", "First"));
    EXPECT_EQ(create("Nothing"), nullptr);
    // Adding null does nothing, so the result of create can be passed on unchecked.
    runtime.stage->addChild(create("Nothing"));
    EXPECT_EQ(runtime.stage->childCount(), 0);
}

TEST_F(ModuleTest, takesContentFromOtherSymbols)
{
    load(R"(
      <g id='Row' game:frames='2' game:window='0 0 90 40'>
        <rect width='100' height='100' fill='#f00'/>
        <text game:part='nameTxt' x='5' game:box='50 20'>名前</text>
      </g>
      <g id='WideRow' game:like='Row'><g game:part='box'/></g>
      <g id='List'>
        <g transform='translate(10 20)' opacity='0.5'><use href='#Row' x='5' transform='scale(2)' game:open='true'/></g>
      </g>)");
    // WideRow has the frames, the window and the content of Row, and its own box besides.
    const Ref<Clip> row = create("WideRow");
    EXPECT_EQ(row->frameCount(), 2);
    EXPECT_EQ(row->window(), QRectF(0, 0, 90, 40));
    EXPECT_EQ(row->part<TextField>("nameTxt").text(), "名前");
    EXPECT_TRUE(row->find("box"));

    const Ref<Clip> list = create("List");
    // The text becomes a child of List itself, with the group and the opened use folded into it: x
    // is 10 + 2 * (5 + 5) = 30, y is 20, and the scale and the opacity carry over.
    const TextField& name = list->part<TextField>("nameTxt");
    EXPECT_EQ(name.parent(), list);
    EXPECT_EQ(QPointF(name.x(), name.y()), QPointF(30, 20));
    EXPECT_EQ(name.scaleX(), 2);
    EXPECT_EQ(name.opacity(), 0.5);
}

TEST_F(ModuleTest, readsNumbersAlikeWherePeopleWriteThemWithAComma)
{
    // Without a decimal comma in force this test would prove nothing. Under one, C functions such
    // as strtod stop at the point and read 1.5 as 1.
    ASSERT_STREQ(std::localeconv()->decimal_point, ",") << "all tests run under such a language";
    load("<g id='Half'><g game:part='box' opacity='.5' transform='translate(1.5 -2.5e0) scale(0.5)'/></g>");
    const Ref<Clip> half = create("Half");
    const DisplayObject& box = half->part<DisplayObject>("box");
    EXPECT_EQ(QPointF(box.x(), box.y()), QPointF(1.5, -2.5));
    EXPECT_EQ(box.scaleX(), 0.5);
    EXPECT_EQ(box.opacity(), 0.5);
}

TEST_F(ModuleTest, aSharpGroupIsDrawnForItsOwnScale)
{
    load(R"(
      <g id='Edge'><rect width='50' height='50' fill='#f00'/><rect x='20' width='30' height='50' fill='#00f'/></g>
      <g id='Stretched'><g game:part='box' transform='scale(1.2)'><use href='#Edge'/></g></g>
      <g id='Sharp'><g game:sharp='true' transform='scale(1.2)'><use href='#Edge'/></g></g>)");
    // The colours meet at 20, which is 24 after scaling by 1.2. Art that is enlarged as a picture
    // mixes them around that edge, while the sharp group keeps pixel 23 purely red and 24 purely
    // blue.
    EXPECT_NE(at("Stretched", 23, 9), QColor(Qt::red));
    EXPECT_EQ(at("Sharp", 23, 9), QColor(Qt::red));
    EXPECT_EQ(at("Sharp", 24, 9), QColor(Qt::blue));
}

TEST_F(ModuleTest, artLooksAsInABrowser)
{
    load(R"(
      <defs><linearGradient id='blue'><stop stop-color='#00f'/></linearGradient></defs>
      <g id='Flag' fill='#f00' transform='translate(500 0)'>
        <g transform='translate(20 0)' opacity='0.5'>
          <rect width='10' height='10'/>
          <rect x='10' width='10' height='10' fill='url(#blue)'/>
          <text game:part='txt' y='50' game:box='40 40' font-size='40'>■</text>
        </g>
        <rect game:part='bar' x='60' width='10' height='10' transform='translate(5 0)' opacity='0.5'/>
      </g>)");
    // The symbol's own shift by 500 is left out, so its content starts at 20. Its red fill passes
    // down to the shapes and the text, and the opacity of 0.5 gives an alpha of 127.
    EXPECT_EQ(at("Flag", 5, 5), QColor(Qt::transparent));
    EXPECT_EQ(at("Flag", 25, 5), QColor(255, 0, 0, 127));
    EXPECT_EQ(at("Flag", 35, 5), QColor(0, 0, 255, 127));
    EXPECT_EQ(at("Flag", 66, 5), QColor(255, 0, 0, 127));
    EXPECT_EQ(at("Flag", 40, 78).red(), 255);
    // Only the transform moves the part. The x of 60 stays within its shape, which is why it is
    // drawn from 65 on.
    EXPECT_EQ(create("Flag")->part<DisplayObject>("bar").x(), 5);
}

TEST_F(ModuleTest, largeArtHasNoSeamsBetweenItsBands)
{
    load("<g id='Wall'><rect width='1600' height='1001' fill='#00f'/><rect x='50' width='9' height='1001' fill='#f00'/>"
         "<rect y='900' width='20' height='5' fill='#0f0'/></g>");
    // One row more than the wall is high, to see that nothing is painted below it. Each row is
    // compared, as a seam could be a single one.
    const QImage image = create("Wall")->snapshot({100, 1002});
    for (int y = 0; y < 1001; ++y) {
        ASSERT_EQ(image.pixelColor(10, y), QColor(y >= 900 && y < 905 ? Qt::green : Qt::blue)) << y;
        ASSERT_EQ(image.pixelColor(50, y), QColor(Qt::red)) << y;
    }
    EXPECT_EQ(image.pixelColor(10, 1001).alpha(), 0);
}

TEST_F(ModuleTest, aLargeShapeHasNoSeamsBetweenItsTilesAndKeepsItsHolesAndItsGradient)
{
    load(
        "<defs><linearGradient id='fade'><stop stop-color='#00f'/><stop offset='1' stop-color='#f0f'/></linearGradient>"
        "</defs><g id='Kite'><path d='M0 300L510 0L1020 300L510 600ZM500 290h20v20h-20Z' fill-rule='evenodd' "
        "fill='url(#fade)' fill-opacity='0.5'/></g>");
    const QImage image = create("Kite")->snapshot({1020, 600});
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            // This is 1 on the outline of the kite, less inside and more outside, since its
            // corners lie 510 and 300 from the middle. Pixels close to 1 are skipped because
            // smoothing mixes them with the clear ground.
            const double outwards = std::abs(x - 510) / 510.0 + std::abs(y - 300) / 300.0;
            const bool isClear = outwards > 1 || QRect(500, 290, 20, 20).contains(x, y);
            if (std::abs(outwards - 1) < 0.01)
                continue;
            ASSERT_NEAR(image.pixelColor(x, y).alpha(), isClear ? 0 : 127, 2) << x << ' ' << y;
            // Red rises from 0 to 255 over 1020 pixels, so it is x / 4, such as 100 at 400. At
            // half opacity the colour is stored in coarser steps, hence the wider tolerance.
            ASSERT_NEAR(image.pixelColor(x, y).red(), isClear ? 0 : x / 4, 6) << x << ' ' << y;
        }
    }
}

TEST_F(ModuleTest, aVeilAndWhatGrowsSoftlyTakeNoLargePictures)
{
    load("<g id='Veil'><rect width='1136' height='640' fill='#00f' fill-opacity='0.5'/></g>"
         "<g id='Glow'><g game:class='SoftClip' transform='scale(2)'><rect width='50' height='50'/></g></g>");
    const Ref<Clip> veil = create("Veil"), glow = create("Glow");
    // With no limit nothing is dropped meanwhile, so the growth in bytes is what these two symbols
    // added. The old budget returns at the end of the test, even if it fails.
    const QScopedValueRollback nothingIsDropped(KeptPicture::budget, std::numeric_limits<qint64>::max());
    const qint64 before = KeptPicture::bytesKept();
    EXPECT_NEAR(veil->snapshot({100, 100}).pixelColor(99, 0).alpha(), 127, 1);
    EXPECT_TRUE(veil->hit({1000, 600}));
    EXPECT_EQ(glow->snapshot({100, 100}).pixelColor(90, 90), QColor(Qt::black));
    // Only the glow's picture is kept, and at its own 50 by 50 although it is shown at twice that.
    // A picture of the veil would take 1136 * 640 * 4 bytes, nearly 3 million.
    EXPECT_EQ(KeptPicture::bytesKept() - before, 50 * 50 * 4);
}

TEST_F(ModuleTest, quiteClearArtIsThereToBeTouched)
{
    load("<g id='Button'><rect width='80' height='60' opacity='0'/><rect x='30' y='20' width='5' height='5'/></g>");
    const Ref<Clip> button = create("Button");
    runtime.stage->addChild(button);
    // The point lies outside the small visible shape and hits only the clear one, which counts for
    // the width as well.
    EXPECT_EQ(runtime.stage->hit({70, 50}), button);
    EXPECT_EQ(button->width(), 80);
}

TEST_F(ModuleTest, aPartMayClipAnother)
{
    load(R"(
      <g id='Meter'>
        <rect game:part='fill' width='80' height='10' fill='#f00' game:mask='mmask'/>
        <rect game:part='mmask' width='80' height='10'/>
      </g>)");
    const Ref<Clip> meter = create("Meter");
    // Half of 80 leaves the first 40 columns of the fill, so 35 is red and 45 clear. The mask is
    // named before it is defined.
    meter->part<DisplayObject>("mmask").setScaleX(0.5);
    const QImage image = meter->snapshot({100, 10});
    EXPECT_EQ(image.pixelColor(35, 5), QColor(Qt::red));
    EXPECT_EQ(image.pixelColor(45, 5), QColor(Qt::transparent));
}

// Of two symbols with one name, the game would draw the first for both.
TEST(ModuleFilesTest, noTwoSymbolsOfTheGameHaveOneName)
{
    std::map<std::string, std::string> files;
    for (QDirIterator found(sourcePath("modules"), {"*.svg"}, QDir::Files, QDirIterator::Subdirectories);
         found.hasNext();) {
        const std::string file = found.next().toStdString();
        pugi::xml_document drawing;
        ASSERT_TRUE(drawing.load_file(file.c_str())) << file;
        // Only direct children of the root are symbols here; ids further down, such as those of
        // gradients inside defs, may repeat. When a name is known, emplace keeps the older entry,
        // so the message can tell both files.
        for (const pugi::xpath_node& id : drawing.select_nodes("/svg/*/@id")) {
            const auto [first, isNew] = files.emplace(id.attribute().value(), file);
            EXPECT_TRUE(isNew) << first->first << " is in " << first->second << " and in " << file;
        }
    }
}

// Loading tries only symbols with a class; this test tries all.
TEST_F(ModuleTest, everySymbolOfTheGameCanBeMade)
{
    loadTheGame();
    for (const QString& symbol : runtime.library.symbols())
        EXPECT_TRUE(create(symbol)) << symbol.toStdString();
}

// Whether a picture hides the stage, except for a few pixels at most. A translucent veil does not.
bool isGround(const Stroke& stroke, const QRect& stage)
{
    constexpr int nearlySolid = 240;
    // Scaling to a single pixel averages the whole picture. One clear row out of 750 barely lowers
    // the alpha of 255, so such a picture still counts as ground and gets checked, whereas a half
    // clear veil comes to about 127.
    return stroke.area == stage && !stroke.layer && stroke.image.width() > 1
        && stroke.image.scaled(1, 1, Qt::IgnoreAspectRatio, Qt::SmoothTransformation).pixelColor(0, 0).alpha()
        > nearlySolid;
}

void hideWhatIsSmallerThanTheStage(DisplayObject& object)
{
    // Null for anything but a container, which ends the recursion. Hidden objects are not entered,
    // as nothing inside them is drawn. Since hidden content still counts in sizes, hiding children
    // does not shrink their parents.
    const auto* const box = dynamic_cast<const Container*>(&object);
    object.setVisible(object.width() >= stageWidth && object.height() >= stageHeight);
    for (int i = 0; box && object.visible() && i < box->childCount(); ++i)
        hideWhatIsSmallerThanTheStage(*box->childAt(i));
}

// A translucent row, such as one where a wall and a floor meet between two pixels, makes the runtime paint everything
// below the picture needlessly.
TEST_F(ModuleTest, whatFillsTheStageHasNoClearPixel)
{
    loadTheGame();
    // Two heights give two scales, as an edge may fall on whole pixels at one and between them at
    // the other.
    for (const int height : {750, 1080}) {
        const double scale = double(height) / stageHeight;
        const QRect stage(0, 0, int(stageWidth * scale), height);
        for (const QString& symbol : runtime.library.symbols()) {
            const Ref<Clip> clip = create(symbol);
            hideWhatIsSmallerThanTheStage(*clip);
            // Content reaching more than a quarter of the stage to the left would leave the right
            // side bare, so its origin is moved to the middle of the stage.
            if (clip->bounds().left() < -stageWidth / 4) // drawn around its middle
                clip->setPosition(stageWidth / 2, stageHeight / 2);
            runtime.stage->addChild(clip);
            for (const Stroke& stroke : stageStrokes(runtime, stage.size(), scale)) {
                if (isGround(stroke, stage)) {
                    // The solid area must be the whole stage; a single translucent row would make
                    // it smaller.
                    EXPECT_EQ(stroke.solid.highest, stage) << symbol.toStdString() << " on " << height << " rows";
                }
            }
            // The next symbol has to be alone on the stage, or the strokes of this one would be
            // counted with it.
            runtime.stage->removeChildren();
        }
    }
}

} // namespace
