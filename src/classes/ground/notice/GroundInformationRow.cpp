#include "classes/ground/notice/GroundInformationRow.h"

#include "qn/util/DateUtil.h"
#include "runtime/Library.h"

static const SymbolClass<GroundInformationRow> symbol("GroundInformationRow");

constexpr double bustScale = 0.3;

void GroundInformationRow::init(const Notice& notice)
{
    _notice = notice;
    _nameTxt->setText(notice.sender);
    _titleTxt->setText(notice.record["title"]);
    _dateTxt->setText(DateUtil::getYMDHM(notice.record["date"].text()));
    _officeMc->setVisible(!notice.fromUser);
    _userMc->setVisible(notice.fromUser && !hasBust());
}

void GroundInformationRow::loadBust(const Handler<>& onComplete)
{
    if (!hasBust())
        return onComplete();
    const Ref<AvatarMini> bust = make<AvatarMini>();
    bust->setScale(bustScale);
    _charaBox->addChild(bust);
    bust->init({this, onComplete}, _notice.record);
}
