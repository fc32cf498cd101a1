// Shows arbitrary texts, as other users may write them, in arbitrary fields, and types them.
//
//     cmake -B build/fuzz -G Ninja -DFUZZ=ON -DCMAKE_CXX_COMPILER=clang++ -DCMAKE_CXX_FLAGS=-O1
//     cmake --build build/fuzz --target fuzz_text
//     mkdir build/found
//     export ASAN_OPTIONS=detect_leaks=0 # the system's font search leaks
//     build/fuzz/fuzz_text -detect_leaks=0 -timeout=30 -max_len=400 -artifact_prefix=build/ build/found
#include "runtime/Runtime.h"
#include "runtime/TextField.h"

#include <QGuiApplication>

#include <fuzzer/FuzzedDataProvider.h>

#include <cstdlib>

extern "C" int LLVMFuzzerInitialize(int* argc, char*** argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
    new QGuiApplication(*argc, *argv);
    return 0;
}

// Half of the texts are arbitrary Unicode, with lone surrogates and marks in any order.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    FuzzedDataProvider bytes(data, size);
    TextStyle style{.size = double(bytes.ConsumeIntegralInRange(20, 60)),
        .outlineWidth = double(bytes.ConsumeIntegralInRange(0, 4)),
        .align = bytes.PickValueInArray({TextStyle::Align::Left, TextStyle::Align::Center, TextStyle::Align::Right}),
        .centered = bytes.ConsumeBool(),
        .wrapped = bytes.ConsumeBool()};
    if (style.outlineWidth > 0)
        style.outline = Qt::white;
    const QSizeF box(bytes.ConsumeIntegralInRange(0, 900), bytes.ConsumeIntegralInRange(0, 500));
    const int maxLength = bytes.ConsumeIntegralInRange(0, 40);
    const int marked = bytes.ConsumeIntegralInRange(0, 40);
    const bool isGrowing = bytes.ConsumeBool();
    const bool isUtf8 = bytes.ConsumeBool();
    const std::string written = bytes.ConsumeRemainingBytesAsString();
    const QString text = isUtf8
        ? QString::fromStdString(written)
        : QString(reinterpret_cast<const QChar*>(written.data()), qsizetype(written.size() / 2));

    Runtime runtime;
    const Ref<TextField> field = make<TextField>(style, QRectF({}, box));
    runtime.stage->addChild(field);
    field->setGrowing(isGrowing, 300);
    field->setText(text);
    field->setColor(Qt::red, 0, marked);
    runtime.picture(0.25);

    const Ref<TextField> input = make<TextField>(style, QRectF({}, box));
    runtime.stage->addChild(input);
    input->setMaxLength(maxLength);
    input->type(text);
    if (maxLength > 0 && input->text().size() > maxLength)
        std::abort();
    runtime.picture(0.25);
    return 0;
}
