// Takes arbitrary bytes as a match file, and as the text of a half, which it plays up to the evaluation.
//
//     cmake -B fuzz -G Ninja -DFUZZ=ON -DSANITIZE=ON -DCMAKE_CXX_COMPILER=clang++ -DCMAKE_CXX_FLAGS=-O1
//     cmake --build fuzz --target fuzz_movie
//     mkdir found && ASAN_OPTIONS=detect_leaks=0 fuzz/fuzz_movie -fork=8 found tests/corpus/movie
//
// Playing is slow. With ONLY_READ=1 in the environment the records are just read, many times as often.
#include "base/Trace.h"
#include "classes/movie/controller/GameEvalController.h"
#include "classes/movie/controller/PageGameController.h"
#include "classes/movie/controller/TeamInfoController.h"
#include "runtime/StagePicture.h"
#include "tests/harness/Game.h"

#include <QApplication>

namespace {

constexpr int mostFrames = 1000;  // the presentation, a few interludes and the result board
constexpr int framesPerLook = 97; // drawing costs far more than playing

class Audience : public Object {
public:
    Audience()
    {
        _game.logIn();
        _game.runtime.stage->putAside(nullptr);
        _avatars = make<MovieTeamPlayerAvatarInfo>(Value::list({{{"iid", 1}}, {{"iid", 2}, {"position", 10}}}));
        _game.waitFor([this] { return !_avatars->load(); }, 60s);
    }

    void watch(const QByteArray& text)
    {
        const Ref<PageGameController> page = create<PageGameController>();
        _game.runtime.stage->addChild(page);
        _plays = page->init({.records = MovieInfo(text),
            .isFirst = text.size() % 4 == 0,
            .speed = text.size() % 3 == 0 ? 1 : 2,
            .avatars = _avatars,
            .comments = make<MovieCommentInfo>(Value()),
            .onEnd = {this, &Audience::onEnd}});
        for (int frame = 1; _plays && frame <= mostFrames; ++frame) {
            _game.line->runFrame();
            _game.runtime.runFrame();
            if (frame % framesPerLook == 0)
                look();
        }
        takeDown(*page);
        _game.line->reset();
    }

private:
    void onEnd(const ResultInfo& result, const MovieTeamsInfo& info)
    {
        _plays = false;
        const Ref<TeamInfoController> teams = create<TeamInfoController>();
        teams->init(info, true, {});
        glanceAt(*teams);
        const Ref<GameEvalController> evaluation = create<GameEvalController>();
        evaluation->init(result, info, {});
        glanceAt(*evaluation);
    }

    void glanceAt(Screen& screen)
    {
        _game.runtime.stage->addChild(&screen);
        look();
        takeDown(screen);
    }

    void look() { stageStrokes(_game.runtime, {stageWidth / 4, stageHeight / 4}, 0.25); }

    static void takeDown(Screen& screen)
    {
        screen.remove();
        screen.removeFromParent();
    }

    Game _game;
    Ref<MovieTeamPlayerAvatarInfo> _avatars;
    bool _plays = false;
};

// Every record as every kind, whatever its id says.
void read(MovieInfo half)
{
    while (const std::optional<MovieRecord> record = half.getData()) {
        [[maybe_unused]] const std::tuple kinds{PlayInfo(*record), BallInfo(*record), ActionInfo(*record),
            StrategyInfo(*record), CommentatorInfo(*record), WarningPlayerInfo(*record), ReplacePlayerInfo(*record),
            ResultInfo(*record), readPlayerNames(*record), readKicks(*record)};
        if (record->id() == Config::REQUEST_GAME_INIT)
            MovieTeamsInfo{*record};
    }
}

Audience* audience = nullptr;

} // namespace

extern "C" int LLVMFuzzerInitialize(int* argc, char*** argv)
{
    if (qEnvironmentVariableIsSet("ONLY_READ"))
        return 0;
    qputenv("QT_QPA_PLATFORM", "offscreen");
    new QApplication(*argc, *argv);
    const TraceCapture silence;
    static const Ref<Audience> held = make<Audience>(); // ends before all that was made for it
    audience = held.get();
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const TraceCapture silence;
    const QByteArray bytes(reinterpret_cast<const char*>(data), qsizetype(size));
    MovieInfo::fromFile(bytes);
    if (audience)
        audience->watch(bytes);
    else
        read(MovieInfo(bytes));
    return 0;
}
