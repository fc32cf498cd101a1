// Reads and writes a typical list of players, and reads the same list as JSON for comparison.
#include "amf/Amf3.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include <benchmark/benchmark.h>

namespace {

// The values follow from the number alone, so each run builds the same players. Number 123 gives
// the name 田中健一郎123: 123 % 10 picks the family, 12 % 10 the first name. Name, comment and created
// differ for each player, while user_id takes 37 values, so the list mixes unique and repeated
// strings.
Value makePlayer(int number)
{
    static const char* const families[]
        = {"佐藤", "鈴木", "高橋", "田中", "伊藤", "渡辺", "山本", "中村", "小林", "加藤"};
    static const char* const names[]
        = {"翔太", "大輔", "健一郎", "蓮", "悠真", "ハルト", "そうた", "陸", "拓海", "Ken"};

    const QString digits = QString::number(number);
    Value player{
        {"player_id", 4000000 + number},
        {"user_id", QString::number(900000 + number % 37)},
        {"name", QString(families[number % 10]) + names[number / 10 % 10] + digits},
        {"comment", "今日も練習がんばります！" + digits},
        {"position", number % 11},
        {"level", 1 + number % 99},
        {"rarity", number % 6},
        {"condition", number % 7 / 8.0},
        {"created", "2014-04-12 10:00:" + digits},
        {"leader", number % 11 == 0},
        {"coach", nullptr},
    };
    // The second letter spreads the values between 0 and 11999. For player 0, "pass" gets 97 * 911
    // % 12000 = 4367, and so do "tackle", "mark" and "catch", which share the letter.
    for (const char* status : {"pass", "shoot", "dribble", "trap", "heading", "tackle", "mark", "cut", "speed",
             "stamina", "power", "jump", "mental", "vision", "catch"})
        player.set(status, (number * 37 + status[1] * 911) % 12000);
    for (const char* part : {"face", "hair", "eye", "eyebrow", "nose", "mouth", "beard", "uniform", "shoes", "glove"}) {
        // The parts of a player share one picture number: player 13 gets "face_11", "hair_11" and
        // so on. From player 40 on, the ids repeat.
        player.set(QString(part) + "_id", QString(part) + '_' + QString::number(number * 7 % 40));
        player.set(QString(part) + "_color", number % 9);
    }
    // The reference stays bound to the field in the player. It becomes a list before the loop, so
    // that players 0, 5, 10 and so on, who have no skills, still carry an empty one.
    Value& skills = player.edit("skills");
    skills = Value::list();
    for (int i = 0; i < number % 5; ++i)
        skills.append({{"skill_id", 100 + i}, {"level", 1 + number % 10}, {"name", "必殺シュート"}});
    return player;
}

Value makePlayers()
{
    Value players;
    for (int i = 0; i < 1000; ++i)
        players.append(makePlayer(i));
    return players;
}

// Copies lists and records recursively. A type without a case of its own becomes a JSON null, as
// the coach does.
QJsonValue toJson(const Value& value)
{
    switch (value.type()) {
    case Value::Type::Truth: return value.truth();
    case Value::Type::Integer: return value.integer();
    case Value::Type::Number: return value.number();
    case Value::Type::Text: return value.text();
    case Value::Type::List: {
        QJsonArray array;
        for (const Value& item : value)
            array.append(toJson(item));
        return array;
    }
    case Value::Type::Record: {
        QJsonObject object;
        for (const Value::Entry& entry : value.entries())
            object.insert(entry.key, toJson(entry.value));
        return object;
    }
    default: return {};
    }
}

// Brings the allocator into the state of a running game: once it has freed something as large as a picture, it keeps
// what is freed later. Otherwise every round would measure how the system hands out fresh memory.
void warmHeap()
{
    // The temporary is freed at the end of the statement. With glibc, freeing a mapped block of
    // this size raises the limit above which blocks are mapped separately; a block over 32 MB
    // would leave it as it is.
    benchmark::DoNotOptimize(QByteArray(16 << 20, Qt::Uninitialized));
}

// The decoded result is destroyed within the round, so the time includes freeing it.
template <class Decode>
void measure(benchmark::State& state, const QByteArray& bytes, Decode decode)
{
    warmHeap();
    for (auto _ : state)
        benchmark::DoNotOptimize(decode(bytes));
    state.SetBytesProcessed(state.iterations() * bytes.size());
    state.counters["size"] = double(bytes.size());
}

void decodePlayers(benchmark::State& state)
{
    measure(state, encodeAmf3(makePlayers()), decodeAmf3);
}
BENCHMARK(decodePlayers);

void decodePlayersJson(benchmark::State& state)
{
    // Compact leaves out the white space, which would add to the bytes to be read.
    const QByteArray json = QJsonDocument(toJson(makePlayers()).toArray()).toJson(QJsonDocument::Compact);
    // The lambda fills in the second parameter of fromJson, whose default is lost when the
    // function itself is passed.
    measure(state, json, [](const QByteArray& bytes) { return QJsonDocument::fromJson(bytes); });
}
BENCHMARK(decodePlayersJson);

void encodePlayers(benchmark::State& state)
{
    const Value players = makePlayers();
    for (auto _ : state)
        benchmark::DoNotOptimize(encodeAmf3(players));
    // Encodes once more, after the timed loop, just to learn the size.
    state.SetBytesProcessed(state.iterations() * encodeAmf3(players).size());
}
BENCHMARK(encodePlayers);

} // namespace
