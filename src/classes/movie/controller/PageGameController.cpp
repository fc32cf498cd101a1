#include "classes/movie/controller/PageGameController.h"

#include "classes/movie/view/GameStrategy.h"
#include "runtime/Runtime.h"
#include "sound/SocialSound.h"

using namespace Config;

static const SymbolClass<PageGameController> symbol("PageGameController");

namespace {

constexpr double zoomStep = 0.1;
constexpr int halfTimeMinute = 45;
constexpr int fullTimeMinute = 90;
constexpr int mostEventsPerFrame = 32; // a file of nothing but events must not hold up the display

const char* setPieceTelop(RecordId id)
{
    switch (id) {
    case REQUEST_GAME_CORNERKICK: return "text_corner";
    case REQUEST_GAME_GOALKICK: return "text_goalkick";
    case REQUEST_GAME_THROWIN: return "text_throwin";
    case REQUEST_GAME_FREEKICK: return "text_freekick";
    case REQUEST_GAME_PK: return "text_pk";
    case REQUEST_GAME_OFFSIDE: return "text_offside";
    default: return nullptr;
    }
}

Seconds now()
{
    return Runtime::instance().clock.now();
}

} // namespace

bool PageGameController::init(Setup setup)
{
    _setup = std::move(setup);
    if (!readTeams())
        return false;
    _comments->init(_setup.comments);
    _commentMC->setInitSettings(_setup.match, {&*_comments, &CommentController::addComment});
    _commentMC->setDraft(_setup.comments->draft);
    wireButtons();
    showSpeed();
    SocialSound::instance().onPlaySound("movie");
    phase1Intro();
    return true;
}

// Skips all records before the teams, as none of them could be shown.
bool PageGameController::readTeams()
{
    while (const std::optional<MovieRecord> record = _setup.records.getData()) {
        if (record->id() == REQUEST_GAME_INIT) {
            _teamsInfo.emplace(*record);
            return true;
        }
    }
    return false;
}

void PageGameController::wireButtons()
{
    _closeBtn->onExecute({this, _setup.onClose});
    _teamBtn->onExecute({this, [this] { _setup.onTeams(*_teamsInfo, _setup.isFirst); }});
    _speedMC->onExecute({this, &PageGameController::onTapSpeed});
    _plus->onExecute({this, [this] { _page->scaleField(zoomStep); }});
    _minus->onExecute({this, [this] { _page->scaleField(-zoomStep); }});
    _fix->onExecute({this, &PageGameController::onTapFix});
}

void PageGameController::onTapSpeed()
{
    _setup.speed = _setup.speed == 1 ? 2 : 1;
    showSpeed();
    _setup.onSpeed(_setup.speed);
}

void PageGameController::showSpeed()
{
    _speed2->setVisible(_setup.speed == 1);
    _intro->setAnimSpeed(_setup.speed);
}

void PageGameController::onTapFix()
{
    const bool follows = !_page->fixMode();
    for (Clip* const part : std::initializer_list<Clip*>{_fixOff, _plus, _minus})
        part->setVisible(follows);
}

void PageGameController::phase1Intro()
{
    _commentator->setVisible(false);
    _commentMC->setVisible(false);
    _page->init(*_teamsInfo, _setup.avatars, *_setup.fieldArt, _setup.isFirst);
    _intro->startAnim(*_teamsInfo, _setup.avatars, {this, &PageGameController::phase2Kickoff}, _setup.isFirst);
}

void PageGameController::phase2Kickoff()
{
    _page->kickOff(_intro);
    _commentator->setVisible(true);
    _commentator->playCommentator(GameCommentator::Speak, "さー試合開始です");
    _kickOffTime = now();
    startLoop();
}

void PageGameController::phase3GameEnd(const ResultInfo& result)
{
    stopLoop();
    _comments->setVisible(false);
    _page->removePKScore();
    _commentMC->closePanel(); // it would cover the result
    _commentator->playCommentator(GameCommentator::Silence, {});
    _result = result;
    _result->shootOut = _shootOut;
    const Ref<GameResultController> board = create<GameResultController>();
    _resultBase->addChild(board);
    board->init(*_result, *_teamsInfo, _setup.isFirst, {this, &PageGameController::phase4GameResult});
}

void PageGameController::phase4GameResult()
{
    _setup.comments->draft = _commentMC->draft();
    _setup.onEnd(*_result, *_teamsInfo);
}

void PageGameController::startLoop()
{
    on(Event::Frame, {this, &PageGameController::loop});
}

void PageGameController::stopLoop()
{
    off(Event::Frame);
    _page->pause();
}

void PageGameController::onInterludeEnd()
{
    _page->resume();
    startLoop();
}

void PageGameController::loop()
{
    _pace.beginFrame(now() - _kickOffTime);
    for (int events = 0; events < mostEventsPerFrame;) {
        const std::optional<MovieRecord> record = _setup.records.getData();
        if (!record)
            return;
        const bool isPlay = record->id() == REQUEST_GAME_PLAY;
        if ((isPlay ? play(*record) : dispatch(*record)) == Reading::Ends)
            return;
        events += !isPlay;
    }
}

PageGameController::Reading PageGameController::play(const MovieRecord& record)
{
    const int frame = PlayInfo::frameOf(record);
    _commentMC->setGameFrame(frame);
    _comments->update(frame);
    const PlaybackPace::Step step = _pace.stepFor(frame, _setup.speed);
    if (step != PlaybackPace::Step::Skip)
        _page->updatePlay(PlayInfo(record));
    return step == PlaybackPace::Step::DrawAndWait ? Reading::Ends : Reading::GoesOn;
}

PageGameController::Reading PageGameController::dispatch(const MovieRecord& record)
{
    switch (record.id()) {
    case REQUEST_GAME_DISCONTINUE: return discontinue();
    case REQUEST_GAME_RESULT: phase3GameEnd(ResultInfo(record)); return Reading::Ends;
    case REQUEST_GAME_REPLACE: replacePlayer(ReplacePlayerInfo(record)); return Reading::Ends;
    default: show(record); return Reading::GoesOn;
    }
}

void PageGameController::replacePlayer(const ReplacePlayerInfo& change)
{
    _page->replacePlayer(change);
    _interlude->setupReplaceAnimation(change, *_teamsInfo);
}

// If a card or substitution is waiting, shows that first, and reads the record of the break again afterwards.
PageGameController::Reading PageGameController::discontinue()
{
    if (_interlude->waiting()) {
        stopLoop();
        _page->holdCurtain();
        _setup.records.putBack();
        _interlude->show(_setup.avatars, {this, &PageGameController::onInterludeEnd});
        return Reading::Ends;
    }
    _commentator->playCommentator(GameCommentator::Silence, {});
    _page->showCurtain();
    return Reading::GoesOn;
}

void PageGameController::show(const MovieRecord& record)
{
    switch (record.id()) {
    case REQUEST_GAME_GOAL: return showGoal(readScore(record));
    case REQUEST_GAME_ENDFIRST: return _page->showMinute(halfTimeMinute);
    case REQUEST_GAME_END:
        SocialSound::instance().onPlaySe("pipipi");
        _teamsInfo->score = readScore(record);
        return _page->showMinute(fullTimeMinute);
    case REQUEST_GAME_PLAYER: return _page->updatePlayer(readPlayerNames(record));
    case REQUEST_GAME_BALL: _commentMC->setVisible(true); return _page->updateBallInfo(BallInfo(record));
    case REQUEST_GAME_ACTIONS: return _page->updatePlayerAction(ActionInfo(record));
    case REQUEST_GAME_STARTPKBATTLE:
        _commentator->playCommentator(GameCommentator::Speak, "PK戦に突入です");
        return _page->initPKScore();
    case REQUEST_GAME_PKBATTLEINFO: _shootOut = {readKicks(record)}; return _page->updatePKScore(_shootOut);
    case REQUEST_GAME_COMMENTATOR: return _commentator->setCommentatorComment(CommentatorInfo(record));
    case REQUEST_GAME_RED_CARD:
    case REQUEST_GAME_YELLOW_CARD: return _interlude->setupCardAnimation(WarningPlayerInfo(record));
    case REQUEST_GAME_STRATEGY: return setupStrategy(StrategyInfo(record));
    default:
        if (const char* const telop = setPieceTelop(record.id())) {
            _page->showTelop(telop);
            SocialSound::instance().onPlaySe("pipi");
        }
    }
}

void PageGameController::showGoal(const Sides<int>& score)
{
    _commentator->playCommentator(
        GameCommentator::Shout, "ゴール、ゴール、ゴーーーーーーーーーーーーーーーーーーーーーーーール！");
    _page->showGoal(score);
    SocialSound::instance().onPlaySe("goal");
}

void PageGameController::setupStrategy(const StrategyInfo& change)
{
    const bool isLeft = change.team == TEAM_IDX_BLUE;
    create<GameStrategy>()->start(isLeft ? _leftStrategyBase : _rightStrategyBase, change.strategyId,
        _teamsInfo->teams[size_t(change.team)].headFileName, isLeft);
}
