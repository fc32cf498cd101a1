#include "qn/util/PictureDecoding.h"

#include "runtime/FreshImage.h"
#include "runtime/Runtime.h"

#include <QBuffer>
#include <QImageReader>
#include <QPainter>
#include <QThreadPool>

#include <map>
#include <optional>

namespace {

constexpr int afterPainting = -1; // priority: a frame waits for painting, but not for pictures

class Decoding : public HttpRequest {
public:
    explicit Decoding(Handler<const QImage&> done) : done(std::move(done)) {}

    const Handler<const QImage&> done;
};

struct Job {
    Weak<Decoding> asker;
    std::optional<QImage> image;
};

std::map<int, Job> jobs; // in the order of their start; used by the main thread only

void handOver(int number, const QImage& image)
{
    jobs.at(number).image = image;
    while (!jobs.empty() && jobs.begin()->second.image) {
        const Job job = std::move(jobs.extract(jobs.begin()).mapped());
        if (const Ref<Decoding> asker = job.asker.get())
            asker->done(*job.image);
    }
}

// Converts to the format that is drawn, in memory outside of the heap, which large pictures would fragment.
QImage shown(const QImage& decoded)
{
    if (decoded.isNull())
        return {};
    QImage image = clearImage(decoded.size());
    QPainter(&image).drawImage(0, 0, decoded);
    for (const QString& key : decoded.textKeys())
        image.setText(key, decoded.text(key));
    return image;
}

// Whether a file can be decoded quickly. A few bytes of a PNG file's packed text can unpack to megabytes, and each scan
// of a JPEG file passes over the whole picture. Real photographs have only a few of either.
bool isModest(const QByteArray& file)
{
    constexpr qsizetype mostTexts = 8;
    constexpr qsizetype mostScans = 100;
    const QByteArrayView scan("\xff\xda\0", 3); // begins a scan; the 0 belongs to the length of its header
    return file.count("zTXt") + file.count("iTXt") <= mostTexts && file.count(scan) <= mostScans;
}

// Most pictures are PNG files, the operators' photographs are JPEG files, and the flags of a match are GIF files.
const char* formatOf(const QByteArray& file)
{
    if (file.startsWith("GIF"))
        return "GIF";
    return file.startsWith("\xff\xd8") ? "JPEG" : "PNG";
}

} // namespace

Ref<HttpRequest> decodePicture(const QByteArray& file, Handler<const QImage&> done)
{
    static QObject& eventLoop = *new QObject; // never deleted: a thread may end after everything else
    static int lastNumber = 0;
    const Ref<Decoding> decoding = make<Decoding>(std::move(done));
    const int number = ++lastNumber;
    jobs[number].asker = decoding;
    const auto decode = [file, number] {
        const auto onEventLoop = [number, image = readPicture(file)] { handOver(number, image); };
        QMetaObject::invokeMethod(&eventLoop, onEventLoop, Qt::QueuedConnection);
    };
    QThreadPool::globalInstance()->start(decode, afterPainting);
    return decoding;
}

QImage readPicture(const QByteArray& file)
{
    constexpr qint64 mostPixels = 16 * stageWidth * stageHeight; // the whole stage at 4 x 4 pixels to a unit
    if (!isModest(file))
        return {};
    QBuffer bytes;
    bytes.setData(file);
    QImageReader reader(&bytes, formatOf(file));
    const QSize size = reader.size();
    if (!size.isValid() || qint64(size.width()) * size.height() > mostPixels)
        return {};
    return shown(reader.read());
}
