#include "classes/ground/share/GroundSharePresent.h"

#include "classes/common/library/DataPicture.h"
#include "info/GroundInformation.h"
#include "platform/Settings.h"
#include "social/Sharing.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundSharePresent> symbol("GroundSharePresent");

constexpr QSizeF pictureBox(180, 160);

void GroundSharePresent::init(Handler<> onReturn, Handler<> onCompleteShareTop, const Value& present)
{
    _onReturn = std::move(onReturn);
    _onCompleteShareTop = std::move(onCompleteShareTop);
    _name = present["name"].text();
    _nameTxt->setText(_name);
    _takenMc->setVisible(GroundInformation::instance().already_share);
    showDataPicture(_box, present["filename"].text(), pictureBox);
    _twitterBtn->onExecute({this, &GroundSharePresent::onTapTwitterBtn});
    _faceBookBtn->onExecute({this, &GroundSharePresent::onTapFaceBookBtn});
    _lineBtn->onExecute({this, &GroundSharePresent::onTapLineBtn});
    _closeBtn->onExecute(_onReturn);
}

void GroundSharePresent::onTapTwitterBtn()
{
    SocialInfo::instance().sharing().onWriteTwitter(message("#ピチフィエ\n#ピッチフィエスタ\n#サッカー\n"), {}, {},
        beginShare("Twitter"), {this, &GroundSharePresent::onCancelShare});
}

void GroundSharePresent::onTapFaceBookBtn()
{
    SocialInfo::instance().sharing().onWriteFacebook(
        message(), {}, {}, beginShare("Facebook"), {this, &GroundSharePresent::onCancelShare});
}

void GroundSharePresent::onTapLineBtn()
{
    SocialInfo::instance().sharing().onWriteLine(
        message(), {}, {}, beginShare("Line"), {this, &GroundSharePresent::onCancelShare});
}

QString GroundSharePresent::message(const QString& hashtags) const
{
    const Settings& settings = Settings::instance();
    const bool isTaken = GroundInformation::instance().already_share;
    const QString head = isTaken ? QString() : QString("【ピッチフィエスタ】\n%1をGET！\n").arg(_name);
    return head + hashtags + "\niOS => " + settings.iosStorePage + "\nAndroid => " + settings.androidStorePage;
}

Handler<> GroundSharePresent::beginShare(const QString& kind)
{
    _kind = kind;
    return {this, &GroundSharePresent::onCompleteShare};
}

void GroundSharePresent::onCompleteShare()
{
    if (_kind.isEmpty())
        return;
    callLoading(
        "writeGetShareItem", {{"kind", std::exchange(_kind, {})}}, {this, &GroundSharePresent::onSuccessGetItem});
}

void GroundSharePresent::onCancelShare()
{
    tell("シェアをキャンセルしました。");
}

void GroundSharePresent::onSuccessGetItem()
{
    tell(_name + "を獲得しました。", {this, &GroundSharePresent::onConfirmItem});
}

void GroundSharePresent::onConfirmItem()
{
    _onCompleteShareTop();
    _onReturn();
}
