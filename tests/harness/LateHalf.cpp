#include "tests/harness/LateHalf.h"

#include "classes/movie/model/MovieRecords.h"

#include <algorithm>

using namespace Config;

namespace {

constexpr int lastFrames = 3 * FRAME_RATE;

bool isOfKind(const QByteArray& record, RecordId id)
{
    return record.startsWith(QByteArray::number(id) + ',');
}

int frameOf(const QByteArray& play)
{
    return PlayInfo::frameOf(MovieRecord(play));
}

// Returns the init record with the score of a goal record.
QByteArray withScore(const QByteArray& init, const QByteArray& goal)
{
    QByteArrayList fields = init.split(',');
    const QByteArrayList told = goal.split(',');
    std::copy(told.begin() + 1, told.begin() + 3, fields.begin() + 1);
    return fields.join(',');
}

// Returns the init record after a substitution.
QByteArray withSubstitute(const QByteArray& init, const QByteArray& change)
{
    constexpr int firstName = 5;
    constexpr int fieldsPerPlayer = 20;
    QByteArrayList fields = init.split(',');
    const QByteArrayList told = change.split(',');
    for (int name = firstName; name < firstName + TEAM_NUM * PLAYER_NUM * fieldsPerPlayer; name += fieldsPerPlayer) {
        if (fields[name + 1] != told[6])
            continue;
        fields[name] = told[3];
        fields[name + 1] = told[2];
    }
    return fields.join(',');
}

} // namespace

QByteArray lateHalf(const QByteArray& file, int minute)
{
    constexpr int lengthPrefix = 4; // Qt's, before a zlib stream
    QByteArrayList records = qUncompress(QByteArray(lengthPrefix, 0) + file).split(':');
    const auto isPlay = [](const QByteArray& record) { return isOfKind(record, REQUEST_GAME_PLAY); };
    const auto last = std::find_if(records.rbegin(), records.rend(), isPlay);
    if (last == records.rend())
        return file;
    const int start = std::min(minute * framesOfAMinute, frameOf(*last) - lastFrames);
    const auto kickOff = std::ranges::find_if(records, isPlay);
    const auto begin = std::find_if(
        kickOff, records.end(), [&](const QByteArray& record) { return isPlay(record) && frameOf(record) >= start; });
    // The first record gets the score and the players of that minute.
    for (auto record = kickOff; record != begin; ++record) {
        if (isOfKind(*record, REQUEST_GAME_GOAL))
            records.front() = withScore(records.front(), *record);
        else if (isOfKind(*record, REQUEST_GAME_REPLACE))
            records.front() = withSubstitute(records.front(), *record);
    }
    records.erase(
        std::remove_if(kickOff, begin, [](const QByteArray& record) { return !isOfKind(record, REQUEST_GAME_PLAYER); }),
        begin);
    return qCompress(records.join(':')).sliced(lengthPrefix);
}
