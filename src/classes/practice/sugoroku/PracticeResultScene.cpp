#include "classes/practice/sugoroku/PracticeResultScene.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/practice/PracticeKinds.h"
#include "info/PracticeConfig.h"
#include "runtime/Library.h"
#include "runtime/Tween.h"
#include "social/SocialInfo.h"

static const SymbolClass<PracticeResultScene> symbol("PracticeResultScene");

namespace {

constexpr int slotCount = 7;
constexpr QPointF firstSlot{32, 123};
constexpr QSizeF slotStep{368, 93};
constexpr double giftSide = 56;
constexpr int countingFrames = 15;

} // namespace

void PracticeResultScene::init(const Value& result, const QStringList& kindAry, Handler<const Value&> onReturn)
{
    _result = result;
    _onReturn = std::move(onReturn);

    const int position = int(result["player"]["position"].integer());
    const Value status = addItemStatus(result, position);
    _statusMc->show(onConvertStatus(position, status));
    for (int i = 0; i < slotCount; ++i) {
        const Ref<Clip> slot
            = i < kindAry.size() ? makeStatusValue(kindAry[i], status) : create("PracticeResultStatusValueEmpty");
        slot->setPosition(firstSlot.x() + slotStep.width() * (i % 2), firstSlot.y() + slotStep.height() * (i / 2));
        _statusBox->addChild(slot);
    }
    count(_moneyTxt, 0, PracticeConfig::instance().plusMoney);
    count(_zenyTxt, 0, PracticeConfig::instance().plusStadiumZeny);
    every(0s, {this, &PracticeResultScene::countUp}, countingFrames);
    showGifts();

    _secretary->onSpeak("どんどん練習してスタメンを勝ち取ろう！");
    _okBtn->onExecute({this, &PracticeResultScene::onTapOkBtn});
}

void PracticeResultScene::remove()
{
    Screen::remove();
    PracticeConfig::instance().getItemLoaderAry.clear();
    PracticeConfig::instance().treasureBoxBox.clear();
}

Ref<Clip> PracticeResultScene::makeStatusValue(const QString& kind, const Value& status)
{
    const qint64 before = PracticeConfig::instance().preStatus[kindName(kind)].integer();
    const qint64 now = status[kindName(kind)].integer();

    const Ref<Clip> slot = create("PracticeResultStatusValue");
    showLibraryPicture(&slot->part("iconBox"), "ir" + kind);
    slot->part("maxMark").setVisible(_result["is_max"].text() == "true");
    slot->part<TextField>("beforeTxt").setText(QString::number(before));
    TextField& afterTxt = slot->part<TextField>("afterTxt");
    count(&afterTxt, std::min(before, now), now);
    if (now <= before)
        afterTxt.setColor(Qt::black);
    return slot;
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

void PracticeResultScene::count(TextField* txt, qint64 from, qint64 to)
{
    txt->setText(QString::number(from));
    _counts.push_back({txt, from, to});
}

void PracticeResultScene::countUp()
{
    ++_counted;
    for (const Count& count : _counts)
        count.txt->setText(QString::number(count.from + (count.to - count.from) * _counted / countingFrames));
}

void PracticeResultScene::onTapOkBtn()
{
    SocialInfo& info = SocialInfo::instance();
    info.practiceFlag = false;
    _onReturn(_result);
    info.addAdInterstitial();
}
