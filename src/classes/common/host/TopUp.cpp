#include "classes/common/host/TopUp.h"

#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

namespace {

void returnFromPayment()
{
    SocialInfo& info = SocialInfo::instance();
    info.onRemvoeMovie = {};
    info.onSuccessPayment = {};
}

} // namespace

void topUp(Handler<qint64> onBalance)
{
    SocialInfo& info = SocialInfo::instance();
    if (!info.scenes().currentStageScene().isEmpty())
        return;
    info.paymentType = SocialInfo::Currency;
    info.onRemvoeMovie = {&info, returnFromPayment};
    info.onSuccessPayment = std::move(onBalance);
    info.addSceneOnStage(Scene::payment);
}
