#include "classes/city/ReviewReward.h"

#include "config/SocialConfig.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "runtime/Runtime.h"
#include "social/Outside.h"
#include "social/SocialInfo.h"

namespace {

constexpr qint64 shortestStay = 3000; // ms in the store

std::pair<int, int> majorAndMinor(const QString& version)
{
    return {version.section('.', 0, 0).toInt(), version.section('.', 1, 1).toInt()};
}

bool alreadyReview()
{
    return majorAndMinor(SocialConfig::instance().review) >= majorAndMinor(SocialConfig::instance().version);
}

} // namespace

void ReviewReward::init()
{
    _button->setVisible(!alreadyReview());
    _button->on(Event::Tap, {this, &ReviewReward::onTapReviewBtn});
    Runtime::instance().stage->on(Event::Activated, {this, &ReviewReward::onActivated});
}

void ReviewReward::close()
{
    endLife();
    endStay();
}

void ReviewReward::onTapReviewBtn()
{
    SocialInfo::instance().alert("レビュー投稿で20000QN$ゲット！！", "レビュー投稿しますか？", "はい",
        {this, &ReviewReward::goToStore}, "いいえ");
}

void ReviewReward::goToStore()
{
    const Settings& settings = Settings::instance();
    if (!openOrTell(QUrl(runsOnIos() ? settings.iosStorePage : settings.androidStorePage)))
        return;
    _preDate = Runtime::instance().clock.deviceTime();
    // Keeps FrameClock from sending a user who writes for long back to the ground: they would lose the reward.
    SocialInfo::instance().practiceFlag = true;
}

std::optional<qint64> ReviewReward::endStay()
{
    if (_preDate)
        SocialInfo::instance().practiceFlag = false;
    return std::exchange(_preDate, std::nullopt);
}

void ReviewReward::onActivated()
{
    const std::optional<qint64> left = endStay();
    if (left && Runtime::instance().clock.deviceTime() - *left > shortestStay)
        tell("レビュー投稿ありがとうございました。", {this, &ReviewReward::claim});
}

void ReviewReward::claim()
{
    callLoading("writeGetReviewItemKai2", {{"version", SocialConfig::instance().version}},
        {this, &ReviewReward::onSuccessClaim});
}

void ReviewReward::onSuccessClaim()
{
    SocialConfig& config = SocialConfig::instance();
    config.review = config.version;
    _button->setVisible(false);
}
