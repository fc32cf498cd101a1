#include "classes/common/article/BannerPicture.h"

#include "config/SocialConfig.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/util/PictureFile.h"
#include "qn/util/PixelsPerUnit.h"

namespace {

// Unlike the game's own pictures, these come in whatever the operators have at hand.
QImage decode(const QByteArray& bytes)
{
    for (const char* format : {"PNG", "JPEG", "GIF"}) {
        if (const QImage image = readPicture(bytes, format); !image.isNull())
            return image;
    }
    return {};
}

} // namespace

void BannerPicture::load(const QString& path, Handler<> onComplete)
{
    _onComplete = std::move(onComplete);
    if (path.isEmpty())
        return complete();
    after(Seconds(SocialConfig::instance().timeout) / framesPerSecond, {this, &BannerPicture::complete});
    const QUrl address(Settings::instance().dataUrl() + path);
    _request = Platform::instance().http->get(address, {this, &BannerPicture::onAnswer});
}

void BannerPicture::onAnswer(const HttpAnswer& answer)
{
    const QImage image = answer.ok() ? decode(answer.body) : QImage();
    setImage(image.convertToFormat(QImage::Format_ARGB32_Premultiplied), pixelsPerUnitOf(image));
    complete();
}

void BannerPicture::complete()
{
    _request = nullptr;
    std::exchange(_onComplete, {})();
}
