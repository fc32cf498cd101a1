#include "classes/ground/share/GroundSharePresent.h"

#include "classes/common/library/DataPicture.h"
#include "info/GroundInformation.h"
#include "platform/Settings.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundSharePresent> symbol("GroundSharePresent");

constexpr QSizeF pictureBox(180, 160);
constexpr char twitterTags[] = "#ピチフィエ\n#ピッチフィエスタ\n#サッカー\n";

void GroundSharePresent::init(Handler<> onReturn, Handler<> onCompleteShareTop, const Value& present)
{
    _onReturn = std::move(onReturn);
    _onCompleteShareTop = std::move(onCompleteShareTop);
    _name = present["name"].text();
    _nameTxt->setText(_name);
    _takenMc->setVisible(GroundInformation::instance().already_share);
    showDataPicture(_box, present["filename"].text(), pictureBox);
    _twitterBtn->onExecute({this, [this] { share("Twitter", &Sharing::onWriteTwitter, twitterTags); }});
    _faceBookBtn->onExecute({this, [this] { share("Facebook", &Sharing::onWriteFacebook); }});
    _lineBtn->onExecute({this, [this] { share("Line", &Sharing::onWriteLine); }});
    _closeBtn->onExecute(_onReturn);
}

void GroundSharePresent::share(const QString& kind, WriteShare write, const QString& hashtags)
{
    _kind = kind;
    (SocialInfo::instance().sharing().*write)(message(hashtags), {}, {}, {this, &GroundSharePresent::onCompleteShare},
        {this, [] { tell("シェアをキャンセルしました。"); }});
}

QString GroundSharePresent::message(const QString& hashtags) const
{
    const Settings& settings = Settings::instance();
    const bool isTaken = GroundInformation::instance().already_share;
    const QString head = isTaken ? QString() : QString("【ピッチフィエスタ】\n%1をGET！\n").arg(_name);
    return head + hashtags + "\niOS => " + settings.iosStorePage + "\nAndroid => " + settings.androidStorePage;
}

void GroundSharePresent::onCompleteShare()
{
    if (_kind.isEmpty())
        return;
    callLoading(
        "writeGetShareItem", {{"kind", std::exchange(_kind, {})}}, {this, &GroundSharePresent::onSuccessGetItem});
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
