#include "qn/util/PictureDecoding.h"

#include "qn/util/PictureFile.h"

#include <QThreadPool>

#include <map>
#include <optional>

namespace {

constexpr int afterPainting = -1; // for which a frame waits

class Decoding : public HttpRequest {
public:
    explicit Decoding(Handler<const QImage&> done) : done(std::move(done)) {}

    const Handler<const QImage&> done;
};

struct Job {
    Weak<Decoding> asker;
    std::optional<QImage> image;
};

std::map<int, Job> jobs; // in the order in which they were begun; no other thread knows them

void handOver(int number, const QImage& image)
{
    jobs.at(number).image = image;
    while (!jobs.empty() && jobs.begin()->second.image) {
        const Job job = std::move(jobs.extract(jobs.begin()).mapped());
        if (const Ref<Decoding> asker = job.asker.get())
            asker->done(*job.image);
    }
}

} // namespace

Ref<HttpRequest> decodePicture(const QByteArray& png, Handler<const QImage&> done)
{
    static QObject& eventLoop = *new QObject; // for good: a thread may end after everything else
    static int lastNumber = 0;
    const Ref<Decoding> decoding = make<Decoding>(std::move(done));
    const int number = ++lastNumber;
    jobs[number].asker = decoding;
    const auto decode = [png, number] {
        const auto onEventLoop = [number, image = decodedPicture(png)] { handOver(number, image); };
        QMetaObject::invokeMethod(&eventLoop, onEventLoop, Qt::QueuedConnection);
    };
    QThreadPool::globalInstance()->start(decode, afterPainting);
    return decoding;
}

QImage decodedPicture(const QByteArray& png)
{
    return readPicture(png, "PNG").convertToFormat(shownFormat);
}
