// The cost of a frame, a module, a tap and a new screen. The display is compared with Qt's own graphics scene.
#include "base/SourcePath.h"
#include "bench/Application.h"
#include "runtime/Drawing.h"
#include "runtime/Picture.h"
#include "runtime/Runtime.h"
#include "runtime/TextField.h"

#include <QGraphicsItem>
#include <QGraphicsScene>
#include <QPainter>
#include <QTemporaryDir>

#include <benchmark/benchmark.h>

#include <cmath>

namespace {

// With the limbs, this makes 300 small pictures that move in every frame.
constexpr int figures = 25;
constexpr int limbs = 12;
constexpr int texts = 40;
constexpr int buttons = 10;
constexpr QSize limbSize(36, 60);

// The hues are 30 apart, from 0 to 330 for twelve limbs; a thirteenth would ask for 360, which is
// outside Qt's range. A new QImage holds arbitrary pixels, so it is cleared before the shape is
// drawn with a margin for its smooth edge.
QImage limbPicture(int limb)
{
    QImage image(limbSize, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setBrush(QColor::fromHsv(limb * 30, 200, 220));
    painter.drawRoundedRect(QRectF({2, 2}, QSizeF(limbSize) - QSizeF(4, 4)), 14, 14);
    return image;
}

QImage pitchPicture()
{
    QImage image(stageWidth, stageHeight, QImage::Format_RGB32);
    QPainter painter(&image);
    // Since x is a multiple of 80, x % 160 is either 0 or 80, and the two greens alternate. The
    // stripes cover the whole picture, so it needs no fill.
    for (int x = 0; x < stageWidth; x += 80)
        painter.fillRect(x, 0, 80, stageHeight, x % 160 ? QColor(60, 160, 60) : QColor(70, 175, 70));
    return image;
}

// The place of a figure's limb at a time, the same on both displays.
Placement limbPlace(int limb, int time)
{
    // Four limbs to a row: limb 7 is at (27, 14), with a horizontal scale of 0.97. Only the
    // rotation depends on the time; it swings 25 degrees to either side, and the limb's number
    // shifts the phase.
    return {limb % 4 * 9.0, limb / 4 * 14.0, 0.9 + limb * 0.01, 0.9, 25 * std::sin(time * 0.2 + limb)};
}

QPointF figurePlace(int figure, int time)
{
    // Seven figures to a row: figure 8 starts from (190, 200). It sways by 20 to either side and
    // sinks by half a unit per frame, up to 14.5, then jumps back to its row.
    return {40 + figure % 7 * 150 + 20 * std::sin(time * 0.1 + figure), 60 + figure / 7 * 140 + time % 30 * 0.5};
}

// The game's own display with everything that a match shows.
class Pitch {
public:
    Pitch()
    {
        runtime.stage->addChild(make<Picture>(pitchPicture()));
        for (int i = 0; i < figures; ++i)
            addFigure();
        TextStyle style;
        style.outline = Qt::black;
        style.outlineWidth = 2;
        for (int i = 0; i < texts; ++i) {
            const Ref<TextField> text = make<TextField>(style, QRectF(0, 0, 100, 34));
            text->setText(QString("選手 %1").arg(i));
            // Eight texts to a row: text 13 is at (710, 130).
            add(text, {10 + i % 8 * 140.0, 10 + i / 8 * 120.0});
        }
        // One Art serves all ten buttons, while each limb gets a picture of its own.
        const auto art
            = std::make_shared<Art>("<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\">"
                                    "<rect width=\"100\" height=\"80\" rx=\"24\" fill=\"#2389ee\"/></g></svg>");
        for (int i = 0; i < buttons; ++i)
            add(make<Drawing>(art), {20 + i * 110.0, 550});
    }

    void move(int time)
    {
        for (int i = 0; i < figures; ++i) {
            const QPointF place = figurePlace(i, time);
            _figures[size_t(i)]->setPosition(place.x(), place.y());
            for (int j = 0; j < limbs; ++j) {
                // addFigure adds the limbs in the order of their numbers, so child j is limb j.
                DisplayObject* const limb = _figures[size_t(i)]->childAt(j);
                const Placement to = limbPlace(j, time);
                limb->setPosition(to.x, to.y);
                limb->setScaleX(to.scaleX);
                limb->setScaleY(to.scaleY);
                limb->setRotation(to.rotation);
            }
        }
    }

    Runtime runtime;
    // Plain pointers: the stage holds these objects, so they must stay on it for as long as this
    // list is used. The texts come first, which makes front() the first text.
    std::vector<DisplayObject*> still; // texts and buttons

private:
    void add(const Ref<DisplayObject>& object, QPointF place)
    {
        object->setPosition(place.x(), place.y());
        runtime.stage->addChild(object);
        still.push_back(object);
    }

    void addFigure()
    {
        const Ref<Container> figure = make<Container>();
        for (int i = 0; i < limbs; ++i)
            figure->addChild(make<Picture>(limbPicture(i)));
        runtime.stage->addChild(figure);
        _figures.push_back(figure);
    }

    std::vector<Ref<Container>> _figures;
};

void drawPitch(benchmark::State& state)
{
    startQt();
    Pitch pitch;
    QImage image(stageWidth, stageHeight, QImage::Format_RGB32);
    int time = 0;
    for (auto _ : state) {
        pitch.runtime.runFrame();
        // Without this change in each round, the benchmark would measure an unchanged pitch.
        pitch.move(++time);
        pitch.runtime.draw(image, 1);
    }
}
BENCHMARK(drawPitch)->Unit(benchmark::kMillisecond);

// Draws the same objects with Qt, texts and buttons as finished pictures.
void drawPitchWithQtScene(benchmark::State& state)
{
    startQt();
    // Serves only as the source of the texts' and buttons' snapshots; its own display is not drawn
    // here.
    const Pitch pitch;
    QGraphicsScene scene(0, 0, stageWidth, stageHeight);
    scene.setItemIndexMethod(QGraphicsScene::NoIndex); // everything moves
    scene.addPixmap(QPixmap::fromImage(pitchPicture()));
    std::vector<std::vector<QGraphicsItem*>> figureLimbs;
    std::vector<QGraphicsItem*> figureItems;
    for (int i = 0; i < figures; ++i) {
        // The scene takes ownership of the figure, and the figure of its limbs, so nothing has to
        // be deleted here.
        QGraphicsItem* const figure = new QGraphicsItemGroup;
        scene.addItem(figure);
        figureItems.push_back(figure);
        figureLimbs.emplace_back();
        for (int j = 0; j < limbs; ++j) {
            auto* const limb = new QGraphicsPixmapItem(QPixmap::fromImage(limbPicture(j)), figure);
            limb->setTransformationMode(Qt::SmoothTransformation);
            figureLimbs.back().push_back(limb);
        }
    }
    for (const DisplayObject* object : pitch.still) {
        const QSize size = object->bounds().size().toSize();
        scene.addPixmap(QPixmap::fromImage(object->snapshot(size)))->setPos(object->x(), object->y());
    }

    QImage image(stageWidth, stageHeight, QImage::Format_RGB32);
    int time = 0;
    for (auto _ : state) {
        ++time;
        for (int i = 0; i < figures; ++i) {
            figureItems[size_t(i)]->setPos(figurePlace(i, time));
            for (int j = 0; j < limbs; ++j) {
                const Placement to = limbPlace(j, time);
                // QTransform applies the last call first: a point is scaled, then rotated, then
                // moved. As the two scales differ, rotating before scaling would skew the limb.
                QTransform matrix = QTransform::fromTranslate(to.x, to.y);
                matrix.rotate(to.rotation);
                matrix.scale(to.scaleX, to.scaleY);
                figureLimbs[size_t(i)][size_t(j)]->setTransform(matrix);
            }
        }
        // Made anew in each round, so the time includes starting and ending the painting.
        QPainter painter(&image);
        scene.render(&painter);
    }
}
BENCHMARK(drawPitchWithQtScene)->Unit(benchmark::kMillisecond);

void runStillScreen(benchmark::State& state)
{
    startQt();
    Pitch pitch;
    // Draws the new screen before the loop, in which nothing is moved or drawn any more.
    pitch.runtime.picture();
    int drawn = 0;
    for (auto _ : state) {
        pitch.runtime.runFrame();
        // Counts the rounds after which the runtime asks for a new picture.
        drawn += pitch.runtime.needsDrawing;
    }
    state.counters["drawn"] = drawn;
}
BENCHMARK(runStillScreen)->Unit(benchmark::kMicrosecond);

void tapToHandler(benchmark::State& state)
{
    startQt();
    Pitch pitch;
    struct Screen : Object {};
    // The handler is registered together with this object, which is held until the loop has ended.
    const Ref<Screen> screen = make<Screen>();
    int taps = 0;
    pitch.still.front()->on(Event::Tap, {screen.get(), [&] { ++taps; }});
    // A point within the text's box of 100 x 34, converted because the pointer works in stage
    // coordinates.
    const QPointF place = pitch.still.front()->toStage({50, 20});
    pitch.runtime.picture(); // a screen is drawn before it is touched
    for (auto _ : state) {
        pitch.runtime.pointer.press(place);
        pitch.runtime.pointer.release(place);
    }
    // Zero if each press and release has called the handler exactly once; further calls would make
    // it negative.
    state.counters["missed"] = double(state.iterations()) - taps;
}
BENCHMARK(tapToHandler)->Unit(benchmark::kMicrosecond);

// A thousand symbols of eight parts each, as a designer would write them, and a screen made of fourteen of them.
class Module {
public:
    // Starts Qt itself, so a benchmark that makes a module need not do so. The files exist as soon
    // as the constructor returns.
    Module()
    {
        startQt();
        write("style.css",
            ".caption { font-size: 26px; fill: #ffffff; stroke: #1b2a63; stroke-width: 6; }"
            ".center { text-anchor: middle; } .ink { fill: #1b2a63; }");
        QByteArray symbols
            = "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:game=\"urn:pitchfiesta:scene\">"
              "<defs><linearGradient id=\"sky\"><stop offset=\"0\" stop-color=\"#4db5ff\"/></linearGradient></defs>";
        // "Row" occurs once in the text, in the id, so the symbols are called Row0 to Row999 and
        // are otherwise equal. The search respects case, so other words stay as they are.
        for (int i = 0; i < 1000; ++i)
            symbols += QByteArray(symbol).replace("Row", "Row" + QByteArray::number(i));
        // Closes the element opened above. The screen repeats just the first symbol; the other 999
        // make the module large.
        write("many.svg",
            symbols + "<g id=\"Screen\"><use game:part=\"row\" href=\"#Row0\" game:copies=\"14\"/></g></svg>");
    }

    QDir folder() const { return QDir(_folder.path()); }

private:
    // The delimiter is needed because the text contains a parenthesis followed by a quotation
    // mark, after #sky, which would end a plain raw string.
    static constexpr char symbol[] = R"svg(
  <g id="Row">
    <rect width="400" height="300" rx="20" fill="url(#sky)"/><circle cx="50" cy="50" r="30" class="ink"/>
    <text class="caption" game:part="nameTxt" x="20" y="20" game:box="200 40">選手</text>
    <text class="caption center" game:part="valueTxt" x="20" y="80" game:box="200 40">0</text>
    <g game:part="closeBtn" transform="translate(300 10)"><rect width="80" height="60" rx="20" fill="#2389ee"/></g>
    <g game:part="box" transform="translate(20 130) scale(0.5)"/>
    <g game:part="list" game:copies="3" game:step="0 66"><rect width="300" height="60" fill="#eee"/></g>
  </g>)svg";

    void write(const char* name, const QByteArray& content) const
    {
        QFile file(_folder.filePath(QLatin1String(name)));
        // Throws also if fewer bytes are written than given, so that no incomplete module is
        // measured.
        if (!file.open(QIODevice::WriteOnly) || file.write(content) != content.size())
            throw std::runtime_error("no place for a module");
    }

    // Deletes the folder with its files when the module is destroyed, so the module has to outlive
    // the reading.
    const QTemporaryDir _folder;
};

void readModule(benchmark::State& state)
{
    const Module module;
    for (auto _ : state) {
        // A new runtime in each round starts with a library into which nothing has been loaded
        // yet. Its construction and destruction are part of the time.
        Runtime runtime;
        runtime.library.load(module.folder());
    }
}
BENCHMARK(readModule)->Unit(benchmark::kMillisecond);

// Reads the shared library, for which the title waits.
void readSharedLibrary(benchmark::State& state)
{
    for (auto _ : state) {
        Runtime runtime;
        runtime.library.load(QDir(sourcePath("modules/Common")));
    }
}
BENCHMARK(readSharedLibrary)->Unit(benchmark::kMillisecond);

void makeScreen(benchmark::State& state)
{
    const Module module;
    Runtime runtime;
    // Loaded once before the loop, so the rounds measure the making of the screen and not the
    // reading of its files.
    runtime.library.load(module.folder());
    for (auto _ : state) {
        const Ref<Clip> screen = create("Screen");
        runtime.stage->addChild(screen);
        // Takes the screen off again, so that the stage does not grow from round to round. The
        // last reference goes at the end of the round, which puts the screen's destruction into
        // the time as well.
        screen->removeFromParent();
    }
}
BENCHMARK(makeScreen)->Unit(benchmark::kMicrosecond);

} // namespace
