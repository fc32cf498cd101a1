#include "classes/ground/secretary/GroundChangeHead.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/LibraryPicture.h"
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundChangeHead> symbol("GroundChangeHead");

namespace {

constexpr QSizeF portraitSize(200, 148);

void showCandidate(const Clip& slot, const Value& candidate)
{
    const Value& head = candidate["head"];
    showDataPicture(&slot.part("cbox"), head["filename"].text(), portraitSize);
    showLibraryPicture(&slot.part("flagBox"), head["country"].text());
    slot.part<TextField>("headTxt").setText(head["name"]);
    slot.part<TextField>("tacticsTxt").setText(candidate["strategy"]["name"]);
    slot.part<TextField>("formationTxt").setText(candidate["formation"]["name"]);
    slot.part<TextField>("formation2Txt").setText(candidate["formation2"]["name"]);
}

} // namespace

void GroundChangeHead::build()
{
    _offerBtn->onExecute({this, &GroundChangeHead::onTapOfferBtn});
    _cancelBtn->onExecute({this, [] { SocialInfo::instance().returnScene(); }});
    _showBtn->onExecute({this, [this] { fetchList("readChangeTeamSystem"); }});
    _decideBtn->onExecute({this, &GroundChangeHead::onTapDecideBtn});
    _quitBtn->onExecute({this, &GroundChangeHead::onTapQuitBtn});
    for (int i = 0; i < _slots.size(); ++i)
        _slots[i]->part<ButtonMotion>("btn").onExecute({this, [=, this] { select(i); }});
    showTop(reply()["has_list"].integer() == 1);
}

void GroundChangeHead::showTop(bool hasList)
{
    _pending->setVisible(hasList);
    _offerBtn->gotoAndStop(hasList ? Again : First);
    showLevel(Top, "ここでは、監督交代をチームに申請する事ができます。注意事項をよくお読みください。");
}

void GroundChangeHead::onTapOfferBtn()
{
    ask(_pending->visible() ? "申請を出すと現在の候補監督が上書きされてしまいます。\n本当に申請を出しますか？"
                            : "監督交代券を１枚消費して監督交代の申請を出します。",
        {this, [this] { fetchList("writePaymentTeamSystem"); }});
}

void GroundChangeHead::fetchList(const QString& command)
{
    callLoading(command, Value::record(), {this, &GroundChangeHead::showList});
}

void GroundChangeHead::showList(const Value& answer)
{
    _headData = answer["list"].packed();
    for (int i = 0; i < _slots.size(); ++i) {
        _slots[i]->setVisible(i < _headData.size());
        if (_slots[i]->visible())
            showCandidate(_slots[i]->part("btn"), _headData[i]);
    }
    select(std::nullopt);
    _decision->setVisible(answer["is_owner"].integer() == 1);
    showLevel(List, "どの監督を選びますか？慎重に選んでね。「やめる」を選択するとアイテムが獲得できます。");
}

void GroundChangeHead::select(std::optional<int> slot)
{
    _select = slot;
    showEnabled(*_decideBtn, slot.has_value());
    for (int i = 0; i < _slots.size(); ++i)
        _slots[i]->gotoAndStop(i == slot ? 2 : 1);
}

void GroundChangeHead::onTapDecideBtn()
{
    if (!_select)
        return;
    const Value& candidate = _headData[*_select];
    const Value args{{"change", 1}, {"num", candidate["num"]}};
    ask(QString("監督を%1に変更します。").arg(candidate["head"]["name"].text()),
        {this, [=, this] { decide(args, "監督を交代しました。"); }});
}

void GroundChangeHead::onTapQuitBtn()
{
    const Value args{{"change", 0}, {"num", 0}};
    ask("監督交代をやめて、プレミアムチケットを入手します。",
        {this, [=, this] { decide(args, "プレミアムチケットを入手しました。"); }});
}

void GroundChangeHead::decide(const Value& args, const QString& news)
{
    callLoading("writeChangeTeamSystem", args, {this, [=, this] { onSuccessDecide(news); }});
}

void GroundChangeHead::onSuccessDecide(const QString& news)
{
    tell(news, {this, &GroundChangeHead::onReturnAndInit});
}

// Shows at once that the list is used up: the new read may fail.
void GroundChangeHead::onReturnAndInit()
{
    showTop(false);
    readAgain();
    GroundInformation::instance().changeMembers();
}
