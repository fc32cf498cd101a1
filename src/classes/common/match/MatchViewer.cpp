#include "classes/common/match/MatchViewer.h"

#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

namespace {

const QString leagueQuestion = "試合ムービーは容量が大きいため、3G環境では時間がかかる場合がございます。\n"
                               "試合ムービーをダウンロードしますか？";
const QString eventQuestion = "試合ムービーは容量が大きいため、Wi-Fi、LTE以外の環境では時間がかかる場合がございます。\n"
                              "試合ムービーをダウンロードしますか？";

void onViewerClosed(MatchViewer::Outcome outcome, const Handler<>& onSeen)
{
    SocialInfo::instance().onRemvoeMovie = {};
    if (outcome == MatchViewer::Outcome::Seen)
        onSeen();
    else if (outcome == MatchViewer::Outcome::NotToBeHad)
        tell("試合ムービーをダウンロードできませんでした。");
}

void openViewer(const Match& match, const Handler<>& onSeen)
{
    SocialInfo& info = SocialInfo::instance();
    MatchViewer* const viewer = dynamic_cast<MatchViewer*>(info.scenes().sceneAry.value(Scene::movie).get());
    if (!viewer || !onSeen || !info.scenes().currentStageScene().isEmpty())
        return;
    info.onRemvoeMovie = {&info, [=] { onViewerClosed(viewer->outcome(), onSeen); }};
    viewer->setMovieInfo(match);
    info.addSceneOnStage(Scene::movie);
}

} // namespace

void watchMatch(const Match& match, const Handler<>& onSeen, MovieQuestion question)
{
    SocialInfo& info = SocialInfo::instance();
    const Handler<> afterwards = onSeen ? onSeen : Handler<>(&info, [] {}); // openViewer does nothing without one
    const Handler<> onYes(&info, [=] { openViewer(match, afterwards); });
    if (question == MovieQuestion::Event)
        ask(eventQuestion, onYes);
    else
        ask(leagueQuestion, onYes);
}
