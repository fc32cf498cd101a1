#include "classes/movie/MovieMain.h"

#include "classes/movie/controller/GameEvalController.h"
#include "classes/movie/controller/PageGameController.h"
#include "classes/movie/controller/TeamInfoController.h"
#include "social/SceneNavigator.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<MovieMain> symbol("MovieMain");

namespace {

constexpr int avatarsPerFrame = 2; // if their pictures are on the device

void showBoxes(bool visible)
{
    SocialInfo& info = SocialInfo::instance();
    info.scenes().sceneBox->setVisible(visible);
    info.menuBox->setVisible(visible);
}

} // namespace

void MovieMain::init()
{
    setOutcome(Outcome::NotSeen);
    _viewing = Viewing{.prevSoundName = SocialSound::instance().soundNum()};
    _loadingMc->setVisible(true);
    showProgress(0);
    _closeBtn->onExecute({this, &MovieMain::term});

    SocialInfo& info = SocialInfo::instance();
    info.practiceFlag = true;
    callLoading("readMoviePreInfo",
        {{"mid", match().mid}, {"type", match().movieType}, {"rays_type", match().raysType}},
        {this, &MovieMain::onSuccessRead}, {this, &MovieMain::term});
}

void MovieMain::remove()
{
    Screen::remove();
    if (!_viewing)
        return;
    off(Event::Frame);
    SocialSound::instance().onPlaySound(_viewing->prevSoundName);
    _viewing.reset();
    setMovieInfo({});
    showBoxes(true);
    SocialInfo::instance().practiceFlag = false;
    SocialInfo::instance().removeMovieEvent();
}

void MovieMain::giveUp()
{
    setOutcome(Outcome::NotToBeHad);
    term();
}

void MovieMain::term()
{
    SocialInfo::instance().removeSceneOnStage(Scene::movie);
}

void MovieMain::onSuccessRead(const Value& reply)
{
    _viewing->movieAddr = reply["movie_info"];
    _viewing->playersAvatar = make<MovieTeamPlayerAvatarInfo>(reply["players"]);
    _viewing->comments = make<MovieCommentInfo>(reply);
    _viewing->fieldArt = std::make_shared<FieldArt>();
    on(Event::Frame, {this, &MovieMain::buildAvatars});
}

void MovieMain::buildAvatars()
{
    MovieTeamPlayerAvatarInfo& avatars = *_viewing->playersAvatar;
    for (int i = 0; i < avatarsPerFrame; ++i) {
        if (!avatars.load()) {
            off(Event::Frame);
            showProgress(1);
            return loadHalf(1, {this, &MovieMain::onFirstHalf});
        }
    }
    showProgress(avatars.loadedCount() / double(avatars.maxPlayerCount()));
}

void MovieMain::showProgress(double share)
{
    _bar->setScaleX(share);
    _percentTxt->setText(QString("%1%").arg(int(share * 100)));
}

void MovieMain::loadHalf(int half, const MovieLoader::Done& onDone)
{
    const QUrl address = matchFileAddress(_viewing->movieAddr, match(), half);
    if (address.isEmpty())
        return giveUp();
    _viewing->loader = make<MovieLoader>();
    _viewing->loader->load(address, onDone);
}

void MovieMain::onFirstHalf(const std::optional<MovieInfo>& records)
{
    if (!records)
        return giveUp();
    _viewing->firstMov = records;
    loadHalf(2, {this, &MovieMain::onSecondHalf});
}

void MovieMain::onSecondHalf(const std::optional<MovieInfo>& records)
{
    _viewing->secondMov = records;
    showGame();
}

void MovieMain::showGame()
{
    setOutcome(Outcome::Seen);
    _loadingMc->setVisible(false);
    showBoxes(false);
    showHalf(true);
}

void MovieMain::showHalf(bool isFirst)
{
    _page.close(); // two halves would take twice the memory
    PageGameController& page = _page.show<PageGameController>();
    using OnEnd = decltype(PageGameController::Setup::onEnd);
    const bool plays = page.init({
        .match = match(),
        .records = *std::exchange(isFirst ? _viewing->firstMov : _viewing->secondMov, std::nullopt),
        .isFirst = isFirst,
        .speed = _animSpeed,
        .avatars = _viewing->playersAvatar,
        .comments = _viewing->comments,
        .fieldArt = _viewing->fieldArt,
        .onSpeed = {this, [this](int speed) { _animSpeed = speed; }},
        .onTeams = {this, &MovieMain::showTeams},
        .onEnd = isFirst ? OnEnd(this, &MovieMain::showSecond) : OnEnd(this, &MovieMain::showEvaluation),
        .onClose = {this, &MovieMain::term},
    });
    if (!plays)
        giveUp();
}

void MovieMain::showSecond()
{
    if (_viewing->secondMov) {
        SocialInfo::instance().screen().holdPicture();
        showHalf(false);
    } else if (_viewing->loader->isUnplayed() && !match().isOver) {
        term();
    } else {
        giveUp();
    }
}

void MovieMain::showTeams(const MovieTeamsInfo& info, bool isFirst)
{
    const SubScreen::Options overBothHalves{.place = SubScreen::Stage};
    _teamsPanel.show<TeamInfoController>(overBothHalves).init(info, isFirst, _teamsPanel.back());
}

void MovieMain::showEvaluation(const ResultInfo& result, const MovieTeamsInfo& info)
{
    SocialInfo::instance().screen().holdPicture();
    _viewing->fieldArt.reset();
    _page.show<GameEvalController>().init(result, info, {this, &MovieMain::term});
}
