#include "qn/util/LoaderUtil.h"

#include "base/Trace.h"
#include "config/SocialConfig.h"
#include "platform/Platform.h"
#include "qn/util/KeyValueStore.h"
#include "qn/util/PictureDecoding.h"
#include "runtime/Canvas.h"
#include "runtime/FreshImage.h"
#include "runtime/Runtime.h"

#include <QFile>
#include <QFileInfo>

namespace {

constexpr qint64 bytesPerPixel = 4;
constexpr double strengthPerFrame = 0.25;
constexpr qint64 mostKept = bytesPerPixel * 4 * stageWidth * stageHeight; // the stage at two pixels to a unit

QString storeOf(const QString& path)
{
    return "picture " + path; // so that no path from the server is the name of another store
}

// Shows the stored bytes themselves, without a copy.
QImage imageFrom(const KeyValueStore::View& stored)
{
    const qint64 width = stored.data["width"].integer();
    const qint64 height = stored.data["height"].integer();
    const QByteArray pixels = stored.data["bmd"].bytes();
    const bool isWhole = width > 0 && width <= pixels.size() && pixels.size() % (width * bytesPerPixel) == 0
        && pixels.size() / (width * bytesPerPixel) == height;
    if (!isWhole)
        return {};
    using View = KeyValueStore::View;
    return QImage(
        reinterpret_cast<const uchar*>(pixels.constData()), int(width), int(height), int(width * bytesPerPixel),
        shownFormat, [](void* held) { delete static_cast<View*>(held); }, new View(stored));
}

// Ignores the resolution in the file's header: any editor writes one.
int pixelsPerUnitOf(const QImage& image)
{
    constexpr int most = 4;
    const int named = image.text("PixelsPerUnit").toInt();
    return named >= 1 && named <= most ? named : 1;
}

KeyValueStore::View viewOf(const QImage& image)
{
    const auto pixels = QByteArray::fromRawData(reinterpret_cast<const char*>(image.constBits()), image.sizeInBytes());
    return {{{"bmd", pixels}, {"width", image.width()}, {"height", image.height()},
                {"pixelsPerUnit", pixelsPerUnitOf(image)}},
        std::make_shared<QImage>(image)};
}

// Uses only the file name, so that no path leads out of the folder.
QByteArray readPackaged(const QString& folder, const QString& path)
{
    QFile file(QDir(Platform::instance().package.filePath(folder)).filePath(QFileInfo(path).fileName()));
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

} // namespace

// A picture that is shown. All loaders that show the same path share one instance.
class LoaderUtil::SharedImage : public Object {
public:
    // Null if the device doesn't hold the picture.
    static Ref<SharedImage> find(const QString& path)
    {
        if (SharedImage* const known = all.value(path))
            return known;
        const KeyValueStore::View stored = KeyValueStore::view(storeOf(path));
        const QImage image = imageFrom(stored);
        const int pixelsPerUnit = int(stored.data["pixelsPerUnit"].integer());
        return image.isNull() || pixelsPerUnit < 1 ? Ref<SharedImage>() : make<SharedImage>(path, image, pixelsPerUnit);
    }

    static Ref<SharedImage> keep(const QString& path, const QImage& image)
    {
        if (const Ref<SharedImage> known = find(path)) // another loader was faster
            return known;
        if (image.sizeInBytes() > mostKept) // a few of these would fill the device
            return unkept(image);
        if (image.isNull())
            return {};
        KeyValueStore::write(storeOf(path), viewOf(image));
        const Ref<SharedImage> stored = find(path);
        return stored ? stored : make<SharedImage>(path, image, pixelsPerUnitOf(image)); // the device is full
    }

    // Without a path, so that no other loader finds it.
    static Ref<SharedImage> unkept(const QImage& image)
    {
        return image.isNull() ? Ref<SharedImage>() : make<SharedImage>(QString(), image, pixelsPerUnitOf(image));
    }

    SharedImage(const QString& path, const QImage& image, int pixelsPerUnit)
        : image(image),
          pixelsPerUnit(pixelsPerUnit),
          _path(path)
    {
        all.insert(path, this);
    }
    ~SharedImage() override { all.remove(_path); }

    const QImage image;
    const int pixelsPerUnit;
    Weak<LoaderUtil> newcomer; // the loader that fetched it, if that was on the display; others fade in with it

private:
    static inline QHash<QString, SharedImage*> all;

    const QString _path;
};

void LoaderUtil::load(const QString& baseUrl, const QString& path, Handler<LoaderUtil*> onComplete, bool keep)
{
    remove();
    _path = path;
    _keep = keep;
    _onComplete = std::move(onComplete);
    if (path.isEmpty()) // the server's way to say that there is none
        return complete({});
    if (const Ref<SharedImage> known = keep ? SharedImage::find(path) : nullptr)
        return complete(known);

    const QUrl address(baseUrl + path);
    if (address.isRelative())
        return complete(SharedImage::keep(path, readPicture(readPackaged(baseUrl, path))));
    _frameCount = 0;
    _request = Platform::instance().http->get(address, {this, &LoaderUtil::onAnswer});
    on(Event::Frame, {this, &LoaderUtil::onEnterframe});
}

void LoaderUtil::remove()
{
    off(Event::Frame, {this, &LoaderUtil::onEnterframe});
    _request = nullptr;
    _onComplete = {};
    _shared = nullptr;
    _strength = 1;
    setImage({});
}

void LoaderUtil::onAnswer(const HttpAnswer& answer)
{
    if (!answer.ok()) {
        trace("IMAGE : " + _path + ' ' + answer.error);
        return complete({});
    }
    const auto onDecoded = [this](const QImage& image) {
        const Ref<SharedImage> shared = _keep ? SharedImage::keep(_path, image) : SharedImage::unkept(image);
        if (shared && onDisplay()) {
            shared->newcomer = this;
            _strength = strengthPerFrame;
        }
        complete(shared);
    };
    _request = decodePicture(answer.body, {this, onDecoded});
}

void LoaderUtil::onEnterframe()
{
    if (++_frameCount > SocialConfig::instance().timeout)
        complete({});
}

void LoaderUtil::appear()
{
    _strength = std::min(1.0, _strength + strengthPerFrame);
    if (_strength == 1)
        off(Event::Frame, {this, &LoaderUtil::appear});
    changed();
}

void LoaderUtil::paint(const Canvas& canvas) const
{
    Picture::paint(_strength < 1 ? canvas.inside({}, _strength) : canvas);
}

void LoaderUtil::complete(const Ref<SharedImage>& shared)
{
    off(Event::Frame, {this, &LoaderUtil::onEnterframe});
    _request = nullptr;
    _shared = shared;
    if (shared)
        setImage(shared->image, shared->pixelsPerUnit);
    else
        setImage(clearImage({1, 1}));
    fit();
    if (shared && shared->newcomer && onDisplay())
        _strength = shared->newcomer->_strength; // rows with the same picture fade in together
    if (_strength < 1)
        on(Event::Frame, {this, &LoaderUtil::appear});
    std::exchange(_onComplete, {})(this); // may start the next load, or delete this object
}

// Scales by the side that exceeds the box by more units, not by the larger proportion.
void LoaderUtil::fit()
{
    if (_box.isEmpty())
        return;
    const QSizeF size = bounds().size();
    const QSizeF excess = size - _box;
    const bool fits = excess.width() <= 0 && excess.height() <= 0;
    const bool byWidth = excess.width() > excess.height();
    setScale(fits ? 1 : byWidth ? _box.width() / size.width() : _box.height() / size.height());
    setPosition(-width() / 2, -height() / 2);
}
