#include "classes/common/host/TopUp.h"

#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "social/payment/PurchaseService.h"

static void returnFromPayment()
{
    SocialInfo& info = SocialInfo::instance();
    info.onRemvoeMovie = {};
    info.onSuccessPayment = {};
}

void topUp()
{
    SocialInfo& info = SocialInfo::instance();
    if (!info.scenes().currentStageScene().isEmpty())
        return;
    info.paymentType = SocialInfo::Currency;
    info.onRemvoeMovie = {&info, returnFromPayment};
    info.onSuccessPayment = info.payment->onBalance;
    info.addSceneOnStage(Scene::payment);
}
