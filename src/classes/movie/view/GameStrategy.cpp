#include "classes/movie/view/GameStrategy.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/team/Strategy.h"
#include "classes/movie/view/OneShotAnimation.h"

static const SymbolClass<GameStrategy> symbol("StrategyMC");

constexpr int normalStrategy = 0;
constexpr int leftFrame = 1;
constexpr int rightFrame = 2;
constexpr int framesPerShake = 3;
constexpr double shakeWay = 3;
constexpr QSizeF portraitSize(128, 144);

void GameStrategy::start(Container* parent, int strategyId, const QString& headFileName, bool isLeft)
{
    if (strategyId <= normalStrategy || strategyId >= strategyCount)
        return;
    _banner->gotoAndStop(isLeft ? leftFrame : rightFrame);
    _coach->gotoAndStop(isLeft ? leftFrame : rightFrame);
    _nameTxt->setText(strategyName(strategyId));
    _iconBase->addChild(create("TeamStrategy" + strategyPictureNumber(strategyId)));
    showDataPicture(_headBase, headFileName, portraitSize);
    on(Event::Frame, {this, &GameStrategy::shake});
    playOnce(this, parent);
}

void GameStrategy::shake()
{
    const double offset = currentFrame() / framesPerShake % 2 * shakeWay;
    _banner->setPosition(offset, offset);
}
