#include "classes/practice/sugoroku/PracticeResultScene.h"

#include "classes/common/library/CountUp.h"
#include "classes/common/practice/PracticeKinds.h"
#include "info/PracticeConfig.h"
#include "runtime/Tween.h"
#include "social/SocialInfo.h"

static const SymbolClass<PracticeResultScene> symbol("PracticeResultScene");

constexpr double giftSide = 56;

static bool hasRisen(const QStringList& kinds, const Value& before, const Value& after)
{
    return std::ranges::any_of(kinds, [&](const QString& kind) {
        const QString key = kindName(kind);
        return after[key].integer() > before[key].integer();
    });
}

void PracticeResultScene::init(const Value& result, const QStringList& kindAry, Handler<const Value&> onReturn)
{
    _result = result;
    _onReturn = std::move(onReturn);

    const int position = int(result["player"]["position"].integer());
    const Value status = addItemStatus(result, position);
    _statusMc->show(onConvertStatus(position, status));
    const PracticeConfig& practice = PracticeConfig::instance();
    _changes->show(kindAry, practice.preStatus, status, result["is_max"].truth());
    countUp(_moneyTxt, 0, practice.plusMoney);
    countUp(_zenyTxt, 0, practice.plusStadiumZeny);
    showGifts();

    const bool hasGain = hasRisen(kindAry, practice.preStatus, status) || practice.plusMoney > 0
        || practice.plusStadiumZeny > 0 || !practice.getItemLoaderAry.empty();
    _secretary->onSpeak(
        "どんどん練習してスタメンを勝ち取ろう！", hasGain ? ChatterCharacter::Glad : ChatterCharacter::Usual);
    _okBtn->onExecute({this, &PracticeResultScene::onTapOkBtn});
}

void PracticeResultScene::remove()
{
    Screen::remove();
    PracticeConfig::instance().getItemLoaderAry.clear();
    PracticeConfig::instance().treasureBoxBox.clear();
}

void PracticeResultScene::showGifts()
{
    const std::vector<Ref<DisplayObject>>& gifts = PracticeConfig::instance().getItemLoaderAry;
    for (int i = 0; i < std::min(int(gifts.size()), _boxes.size()); ++i) {
        DisplayObject* const gift = gifts[size_t(i)];
        const QSizeF size = gift->bounds().size();
        _boxes[i]->addChild(gift);
        gift->setScale(0);
        const double scale = giftSide / std::max({size.width(), size.height(), giftSide});
        tween(gift, 0.3s, {.scale = scale, .ease = Ease::BackOut, .delay = 0.05s * i});
    }
}

void PracticeResultScene::onTapOkBtn()
{
    SocialInfo& info = SocialInfo::instance();
    info.practiceFlag = false;
    _onReturn(_result);
    info.addAdInterstitial();
}
