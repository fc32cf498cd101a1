#include "classes/ground/GroundTop.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/ground/GroundRankingResult.h"
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundTop> symbol("GroundTop");

namespace {

constexpr QSizeF emblemSize(76, 76);

// True before each half, once the starting members are known.
bool canPrepare(const Value& schedule)
{
    return progressOf(schedule) == MatchProgress::Announced || progressOf(schedule) == MatchProgress::HalfTime;
}

} // namespace

void GroundTop::init(const Value& reply)
{
    _presentName = reply["share"]["name"].text();
    showPlayer(reply["player"]);
    showClub(reply);
    pitch->init(reply);
    showMatchButtons(reply);
    showNews();
    showShare();
    _autoBtn->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::autoPractice); }});
}

void GroundTop::showNews()
{
    const GroundInformation& ground = GroundInformation::instance();
    const bool unread
        = ground.new_admin_news_count > 0 || ground.new_user_news_count > 0 || ground.new_request_news_count > 0;
    infoBtn->gotoAndStop(unread ? 2 : 1);
    _newMc->setVisible(ground.new_board_news_count != 0);
}

void GroundTop::showShare()
{
    _shareTxt->setText(GroundInformation::instance().already_share ? "受け取り済み" : _presentName);
}

void GroundTop::showPlayer(const Value& player)
{
    _userNameTxt->setText(player["name"]);
    showPosition(_posBox, player["position"].integer());
    showStatus(player);
    _perTxt->setText(player["stamem_percent"]);
    _rankTxt->setText(player["rank"]);
}

void GroundTop::showClub(const Value& reply)
{
    _teamNameTxt->setText(reply["team"]["name"]);
    showDataPicture(_embBox, reply["emblem"]["filename"].text(), emblemSize);
}

void GroundTop::showMatchButtons(const Value& reply)
{
    const bool league = canPrepare(reply["galaxy"]);
    const bool cup = canPrepare(reply["champions"]);
    stamemDecisionBtn->setVisible(league);
    stamemDecisionCCBtn->setVisible(cup);
    _sunfishBtn->setVisible(!league && !cup && reply["events"]["sunfish"].truth());
    _sunfishBtn->onExecute({this, &GroundTop::onTapSunfishBtn});
}

void GroundTop::onTapSunfishBtn()
{
    _rankingResult.show<GroundRankingResult>({.place = SubScreen::Dialog}).init(_rankingResult.back());
}
