#include "classes/movie/model/Commentary.h"

#include <QHash>
#include <QRandomGenerator>

namespace {

enum Voice { Spoken, Shouted };
struct Line {
    const char* sentence;
    Voice voice = Spoken;
};

constexpr double bandLimits[] = {10, 50, 100, 1000, 2000, 3500, 5000, 7000, 9800}; // each the highest of its band
using Bands = std::array<Line, std::size(bandLimits) + 1>;
using Variants = std::vector<Line>;

constexpr Bands shots{{
    {"%1、思い切って打ってみました"},
    {"%1のシュート、気持ちは伝わります"},
    {"%1、打ったー！どうだ！？", Shouted},
    {"%1、狙っていったー！", Shouted},
    {"%1、鋭いシュートだー！", Shouted},
    {"%1、迷わず振り抜いたー！", Shouted},
    {"%1、強烈な一撃ー！", Shouted},
    {"出たー！%1の弾丸シュート！", Shouted},
    {"%1、世界が震える一撃だー！", Shouted},
    {"%1、これぞ神のひと振りー！！", Shouted},
}};

constexpr Bands saves{{
    {"%1、なんとか体に当てました"},
    {"%1、ひやりとしましたが止めました"},
    {"%1、ボールをよく見ていました"},
    {"ここは%1、落ち着いて防ぎます"},
    {"%1、いい反応を見せました"},
    {"%1、コースを完全に読んでいました"},
    {"止めたー！%1、ファインセーブ！", Shouted},
    {"%1、立ちはだかる！まさに鉄壁！", Shouted},
    {"これを止めるか！守護神、%1！", Shouted},
    {"奇跡だ！%1に神が宿ったー！！", Shouted},
}};

constexpr Bands setPieces{{
    {"蹴るのは%1。まずは深呼吸です"},
    {"キッカーは%1。練習の成果を見せたい"},
    {"%1が蹴ります。がんばれ、%1"},
    {"%1、丁寧にボールを置きました"},
    {"キッカーは%1。狙いを定めます"},
    {"ここは%1。いいキックを持っています"},
    {"%1です。やはりここは%1でしょう"},
    {"名手%1の登場に、場内が静まります"},
    {"さあ%1！世界最高峰のキックだ！", Shouted},
    {"%1が蹴る！伝説の瞬間が来るぞ！！", Shouted},
}};

constexpr Bands passes{{
    {"%1のパス、届いてくれるでしょうか"},
    {"%1、一生懸命につなぎます"},
    {"%1、味方を探してパスを出しました"},
    {"%1、テンポよくボールを動かします"},
    {"%1、いいところを見ていました"},
    {"%1から、気の利いたパスが出ます"},
    {"%1、受け手にぴたりと合わせてきます"},
    {"%1、針の穴を通すようなパスです"},
    {"%1にはピッチのすべてが見えています"},
    {"%1のパス、もはや芸術の域です"},
}};

constexpr Bands dribbles{{
    {"%1、おそるおそる運んでいきます"},
    {"%1、ボールを追いかけるように前へ"},
    {"%1、自分で持ち上がります"},
    {"%1、果敢に仕掛けていきます"},
    {"%1、軽快なステップで前を向きます"},
    {"%1、ぐんぐんスピードに乗ってきました"},
    {"%1、緩急で相手を置き去りにします"},
    {"%1、ボールが足に吸いついています"},
    {"速い、うまい！%1が止まらないー！", Shouted},
    {"%1、ひとりだけ別の時間を走っています"},
}};

constexpr Bands cuts{{
    {"おっと、%1の足に当たりました"},
    {"%1、必死に食らいつきました"},
    {"%1、よく足を伸ばしました"},
    {"ここは%1がボールを奪います"},
    {"%1、狙っていました。ナイスカット"},
    {"%1、鋭い出足で攻撃の芽を摘みます"},
    {"%1、読みが冴えわたっています"},
    {"%1の前は、通行止めです"},
    {"奪ったー！%1、世界屈指の守備！", Shouted},
    {"%1、未来が見えているかのようです"},
}};

constexpr Bands evaluations{{
    {"%1、挑戦は始まったばかりだ！", Shouted},
    {"がんばれ%1！練習は裏切らないぞ！", Shouted},
    {"%1、これからが楽しみな選手です！", Shouted},
    {"%1、めきめき力をつけています！", Shouted},
    {"%1、プレーに自信が出てきました"},
    {"%1、チームに欠かせない存在です"},
    {"%1、リーグを代表する選手になりました"},
    {"%1には、海外からも熱い視線が集まります"},
    {"%1、まぎれもなくワールドクラスです"},
    {"%1と同じ時代に生まれたことに感謝です"},
}};

const Variants posts{{"%1、惜しい！ポストに嫌われたー！", Shouted}, {"ポスト直撃ー！あと数センチ！", Shouted}};

struct Topic {
    const Bands* bands;
    bool isForced;
    bool mayTurnToPlayer = false;
};
constexpr double evaluationShare = 0.2;

const QHash<QString, Topic> topics{{"shoot", {&shots, true}}, {"catch", {&saves, true}}, {"flick", {&saves, true}},
    {"pk", {&setPieces, true}}, {"freekick", {&setPieces, true}}, {"corner", {&setPieces, true}},
    {"pass", {&passes, false, true}}, {"dribble", {&dribbles, false, true}}, {"cut", {&cuts, false}}};

Variants growthLines(double value)
{
    static constexpr const char* ladder[] = {evaluations[0].sentence, evaluations[2].sentence, evaluations[4].sentence,
        "%1、見るたびにうまくなっています！", "%1、いまや堂々たる主役です！", evaluations[6].sentence,
        evaluations[8].sentence};
    static constexpr double limits[] = {50, 700, 1700, 4000, 6500, 8000}; // each the lowest of the next band
    static constexpr std::pair<int, int> rungs[] = {{0, 1}, {1, 2}, {1, 3}, {2, 4}, {3, 5}, {4, 5}, {5, 6}};

    const auto [first, last] = rungs[std::ranges::upper_bound(limits, value) - limits];
    Variants lines;
    for (int rung = first; rung <= last; ++rung)
        lines.push_back({ladder[rung], Shouted});
    return lines;
}

Variants gameLines(double lead)
{
    const char* const tense = "一瞬も目が離せない展開です";
    const char* const heated = "両チーム、意地と意地のぶつかり合い！";
    const char* const open = "次の1点が、勝負を大きく左右しそうです";
    const char* const speechless = "いやあ……言葉が出てきません";
    if (lead == 0)
        return {{tense}, {heated}, {open}, {"まったくの互角！スタンドも総立ちだー！", Shouted}};
    if (lead == 1)
        return {{tense}, {heated, Shouted}, {open}};
    if (lead == 2)
        return {{tense}, {heated, Shouted}, {speechless}};
    return {{"これは一方的な試合になってきました"}, {speechless}};
}

Remark remarkOf(const Line& line, bool isForced)
{
    return {line.sentence, line.voice == Shouted, isForced};
}

} // namespace

std::optional<Remark> remarkOn(const CommentatorInfo& comment, QRandomGenerator& dice)
{
    const auto anyOf = [&](const Variants& lines) { return lines[dice.bounded(quint32(lines.size()))]; };
    if (comment.text.isEmpty())
        return std::nullopt;
    if (comment.kind == "post")
        return remarkOf(anyOf(posts), true);
    if (comment.kind == "player")
        return remarkOf(anyOf(growthLines(comment.value)), false);
    if (comment.kind == "game")
        return remarkOf(anyOf(gameLines(std::abs(comment.value))), false);

    const auto topic = topics.constFind(comment.kind);
    if (topic == topics.cend())
        return std::nullopt;
    const auto band = size_t(std::ranges::lower_bound(bandLimits, comment.value) - bandLimits);
    if (topic->mayTurnToPlayer && dice.generateDouble() < evaluationShare)
        return remarkOf(evaluations[band], true);
    return remarkOf((*topic->bands)[band], topic->isForced);
}
