// Takes arbitrary bytes as a picture from the server, and as the file in which the device stores one.
//
//     cmake -B build/fuzz -G Ninja -DFUZZ=ON -DCMAKE_CXX_COMPILER=clang++ -DCMAKE_CXX_FLAGS=-O1
//     cmake --build build/fuzz --target fuzz_picture
//     mkdir build/found
//     build/fuzz/fuzz_picture -close_fd_mask=2 -timeout=10 -max_len=4096 -artifact_prefix=build/ build/found
//     server/data/flag
#include "platform/Platform.h"
#include "qn/util/KeyValueStore.h"
#include "qn/util/LoaderUtil.h"
#include "qn/util/PictureDecoding.h"
#include "runtime/Runtime.h"

#include <QDirIterator>
#include <QGuiApplication>
#include <QTemporaryDir>

#include <fuzzer/FuzzedDataProvider.h>

namespace {

const QString path = "/a.png";

class NoHttp : public Http {
    Ref<HttpRequest> get(const QUrl&, Done) override { return nullptr; }
    Ref<HttpRequest> post(const QUrl&, const QByteArray&, const QByteArray&, Done) override { return nullptr; }
};

void showStored()
{
    Runtime runtime;
    const Ref<LoaderUtil> picture = make<LoaderUtil>(QSizeF(100, 100));
    runtime.stage->addChild(picture);
    picture->loadurl("http://server", path);
    runtime.picture(0.1);
}

} // namespace

extern "C" int LLVMFuzzerInitialize(int* argc, char*** argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
    new QGuiApplication(*argc, *argv);
    static const QTemporaryDir device;
    Platform::instance().storage = QDir(device.path());
    Platform::instance().http = make<NoHttp>();
    KeyValueStore::keepInMemory(0);
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const QByteArray bytes(reinterpret_cast<const char*>(data), qsizetype(size));
    readPicture(bytes);

    FuzzedDataProvider input(data, size);
    Value record = Value::record();
    for (const char* const number : {"width", "height", "pixelsPerUnit"})
        record.set(number, input.ConsumeIntegralInRange<qint64>(-1, qint64(1) << input.ConsumeIntegralInRange(0, 40)));
    record.set("bmd", QByteArray::fromStdString(input.ConsumeRemainingBytesAsString()));
    KeyValueStore::write("picture " + path, {record, nullptr});
    showStored();

    QFile file(QDirIterator(Platform::instance().storage.filePath("stores"), QDir::Files).next());
    if (!file.open(QFile::WriteOnly))
        std::abort();
    file.write(bytes);
    file.close();
    showStored();
    return 0;
}
