#include "classes/ground/GroundTop.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "info/GroundInformation.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<GroundTop> symbol("GroundTop");

constexpr QSizeF emblemSize(84, 84);

} // namespace

void GroundTop::init(const Value& reply)
{
    _presentName = reply["share"]["name"].text();
    showPlayer(reply["player"]);
    showClub(reply);
    showNews();
    showShare();
    _autoBtn->onExecute({this, [] { SocialInfo::instance().moveScene("auto"); }});
}

void GroundTop::showStatus(const Value& player)
{
    _status->show(getPlayerStatus(player));
}

void GroundTop::showNews()
{
    const GroundInformation& ground = GroundInformation::instance();
    const bool unread
        = ground.new_admin_news_count > 0 || ground.new_user_news_count > 0 || ground.new_request_news_count > 0;
    infoBtn->gotoAndStop(unread ? 2 : 1);
}

void GroundTop::showShare()
{
    _shareTxt->setText(GroundInformation::instance().already_share ? "受け取り済み" : _presentName);
}

void GroundTop::showPlayer(const Value& player)
{
    _userNameTxt->setText(player["name"].text());
    showPosition(_posBox, player["position"].integer());
    showStatus(player);
    _perTxt->setText(player["stamem_percent"].text());
    _rankTxt->setText(player["rank"].text());
}

void GroundTop::showClub(const Value& reply)
{
    _teamNameTxt->setText(reply["team"]["name"].text());
    showDataPicture(_embBox, reply["emblem"]["filename"].text(), emblemSize);
    _newMc->setVisible(reply["new_board_news_count"].integer() != 0);
}
