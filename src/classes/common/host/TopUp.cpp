#include "classes/common/host/TopUp.h"

#include "social/Ads.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

namespace {

void returnFromPayment(std::optional<QPointF> banner, Handler<> onClosed)
{
    SocialInfo& info = SocialInfo::instance();
    info.onRemvoeMovie = {};
    info.onSuccessPayment = {};
    if (banner)
        info.addAdBanner(banner->x(), banner->y());
    onClosed();
}

std::optional<QPointF> placeOfBanner(const Ads& ads)
{
    return ads.banner() ? std::optional(QPointF(*ads.bx(), *ads.by())) : std::nullopt;
}

} // namespace

void topUp(Handler<qint64> onBalance, Handler<> onClosed)
{
    SocialInfo& info = SocialInfo::instance();
    if (!info.scenes().currentStageScene().isEmpty())
        return;
    const std::optional<QPointF> banner = placeOfBanner(info.ads());
    info.removeAdBanner();
    info.paymentType = SocialInfo::Currency;
    info.onRemvoeMovie = {&info, [=] { returnFromPayment(banner, onClosed); }};
    info.onSuccessPayment = std::move(onBalance);
    info.addSceneOnStage(Scene::payment);
}
