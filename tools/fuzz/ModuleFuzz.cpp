// Takes arbitrary bytes as a module from the server. One that is accepted is put on the stage, played and painted.
//
//     cmake -B build/fuzz -G Ninja -DFUZZ=ON -DCMAKE_CXX_COMPILER=clang++ -DCMAKE_CXX_FLAGS=-O1
//     cmake --build build/fuzz --target fuzz_module
//     mkdir build/found
//     build/fuzz/fuzz_module -timeout=5 -malloc_limit_mb=256 -dict=tools/fuzz/module.dict -artifact_prefix=build/
//     build/found tests/corpus/module
#include "runtime/ForeignModule.h"
#include "runtime/Runtime.h"

#include <QGuiApplication>
#include <QRegularExpression>

#include <random>

extern "C" size_t LLVMFuzzerMutate(uint8_t* data, size_t size, size_t room);

namespace {

constexpr double scale = 0.25;
constexpr int pictures = 3;
constexpr int framesBetweenPictures = 4;

void play(Runtime& runtime, const Ref<Clip>& module)
{
    runtime.displayScale = scale;
    runtime.stage->addChild(module);
    for (int picture = 0; picture < pictures; ++picture) {
        runtime.picture(scale);
        for (int frame = 0; frame < framesBetweenPictures; ++frame)
            runtime.runFrame();
    }
}

// The text with one of its numbers replaced by an odd one.
QByteArray withOddNumber(const QByteArray& svg, std::minstd_rand& random)
{
    static const QRegularExpression number("-?\\d+(\\.\\d+)?(e-?\\d+)?");
    static const QStringList odd
        = QString("0 -1 0.001 1e-9 1e-300 8 89.999 900 2300 -2300 99999 1e9 -1e9 2147483647 1e30 1e308 nan").split(' ');
    QString text = QString::fromLatin1(svg);
    std::vector<QRegularExpressionMatch> found;
    for (const QRegularExpressionMatch& match : number.globalMatch(text))
        found.push_back(match);
    if (found.empty())
        return svg;
    const QRegularExpressionMatch& chosen = found[random() % found.size()];
    return text.replace(chosen.capturedStart(), chosen.capturedLength(), odd[random() % odd.size()]).toLatin1();
}

} // namespace

// Most changes of bytes break the XML, so every other mutation changes a number.
extern "C" size_t LLVMFuzzerCustomMutator(uint8_t* data, size_t size, size_t room, unsigned seed)
{
    std::minstd_rand random(seed);
    if (random() % 2 == 0)
        return LLVMFuzzerMutate(data, size, room);
    const QByteArray svg = withOddNumber({reinterpret_cast<char*>(data), qsizetype(size)}, random).left(room);
    std::ranges::copy(svg, data);
    return size_t(svg.size());
}

extern "C" int LLVMFuzzerInitialize(int* argc, char*** argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
    new QGuiApplication(*argc, *argv);
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    Runtime runtime;
    try {
        play(runtime, buildForeignModule(QByteArray(reinterpret_cast<const char*>(data), qsizetype(size))));
    } catch (const ModuleError&) { // refusing is right
    }
    return 0;
}
