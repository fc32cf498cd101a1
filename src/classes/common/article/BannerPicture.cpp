#include "classes/common/article/BannerPicture.h"

#include "config/SocialConfig.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/util/PixelsPerUnit.h"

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
    const QImage image = answer.ok() ? QImage::fromData(answer.body, "PNG") : QImage();
    setImage(image.convertToFormat(QImage::Format_ARGB32_Premultiplied), pixelsPerUnitOf(image));
    complete();
}

void BannerPicture::complete()
{
    _request = nullptr;
    std::exchange(_onComplete, {})();
}
