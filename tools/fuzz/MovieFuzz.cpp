// Reads arbitrary bytes as a match file. Then plays them as the text of a half, up to the evaluation.
//
//     cmake -B build/fuzz -G Ninja -DFUZZ=ON -DSANITIZE=ON -DCMAKE_CXX_COMPILER=clang++ -DCMAKE_CXX_FLAGS=-O1
//     cmake --build build/fuzz --target fuzz_movie
//     mkdir build/found
//     export ASAN_OPTIONS=detect_leaks=0:malloc_context_size=0:max_malloc_fill_size=0:quarantine_size_mb=32
//     build/fuzz/fuzz_movie -detect_leaks=0 -artifact_prefix=build/ build/found tests/corpus/movie
//
// Nothing is painted; most of the time goes into building the 22 figures. With ONLY_READ=1 in the environment the
// records are only read, which is many times faster.
#include "base/Trace.h"
#include "classes/movie/controller/GameEvalController.h"
#include "classes/movie/controller/PageGameController.h"
#include "classes/movie/view/GameTeamInfo.h"
#include "tests/harness/Game.h"

#include <QApplication>

namespace {

constexpr int mostFrames = 400; // a few interludes
constexpr int clockPace = 10;   // clock frames for each display frame: shortens waits, and playback catches up
constexpr int introSpeed = 300; // introduces each side in two frames

class Audience : public Object {
public:
    Audience()
    {
        _game.logIn();
        _game.runtime.stage->putAside(nullptr);
        _game.runtime.displayScale = 0.01; // the field draws its pictures in advance: this keeps them small
        _avatars = make<MovieTeamPlayerAvatarInfo>(Value::list({{{"iid", 1}}, {{"iid", 2}, {"position", 10}}}));
        _game.waitFor([this] { return !_avatars->load(); }, 60s);
    }

    void watch(const QByteArray& text)
    {
        const Ref<PageGameController> page = create<PageGameController>();
        _game.runtime.stage->addChild(page);
        _plays = page->init({.records = MovieInfo(text + ":5010"), // so that the half ends
            .isFirst = text.size() % 4 == 0,
            .speed = text.size() % 3 == 0 ? 1 : 2,
            .avatars = _avatars,
            .comments = make<MovieCommentInfo>(Value()),
            .onEnd = {this, &Audience::onEnd}});
        page->part<GameIntroController>("window.intro").setAnimSpeed(introSpeed);
        for (int frame = 0; _plays && frame < mostFrames; ++frame)
            runFrame();
        page->remove();
        page->removeFromParent();
        _game.line->reset();
    }

private:
    void runFrame()
    {
        for (int i = 1; i < clockPace; ++i)
            _game.runtime.clock.runFrame();
        _game.runtime.runFrame();
    }

    void onEnd(const ResultInfo& result, const MovieTeamsInfo& info)
    {
        _plays = false;
        create<GameTeamInfo>()->update(info, Config::TEAM_IDX_BLUE, true);
        const Ref<GameEvalController> evaluation = create<GameEvalController>();
        evaluation->init(result, info, {});
        evaluation->remove();
    }

    Game _game{Game::usedDevice()}; // on a used device the played sounds are not recorded
    Ref<MovieTeamPlayerAvatarInfo> _avatars;
    bool _plays = false;
};

// Reads every record as every kind, whatever its id says.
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
    static const Ref<Audience> held = make<Audience>(); // destroyed before the statics that it uses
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
