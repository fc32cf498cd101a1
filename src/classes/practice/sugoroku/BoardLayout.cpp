#include "classes/practice/sugoroku/BoardLayout.h"

#include "classes/common/practice/PracticeKinds.h"

#include <QHash>

#include <random>

namespace {

const QHash<QString, QString>& coachKinds() // by type of practice
{
    static const QHash<QString, QString> kinds{{"balance", "corch_balance"}, {"basic", "corch_kiso"},
        {"offense", "corch_atack"}, {"defense", "corch_defence"}, {"mental", "corch_mental"}};
    return kinds;
}

// Holds every entry as many times as its `count` says. A drawn entry is not put back.
class BoardSquarePool {
public:
    BoardSquarePool(const Value& entries, quint32 seed) : _entries(entries), _generator(seed) {}

    Value draw()
    {
        if (_length == 0)
            fill();
        constexpr double outputs = 4294967296.0;
        qint64 place = qint64(double(_generator()) / outputs * double(_length));
        for (auto& [entry, left] : _left) {
            if ((place -= left) >= 0)
                continue;
            --left;
            --_length;
            return entry;
        }
        return {};
    }

private:
    void fill()
    {
        _left.clear();
        for (const Value& entry : _entries) {
            _left.emplace_back(entry, std::clamp<qint64>(entry["count"].integer(), 0, INT_MAX));
            _length += _left.back().second;
        }
    }

    const Value _entries;
    std::mt19937 _generator;
    std::vector<std::pair<Value, qint64>> _left;
    qint64 _length = 0;
};

QString pictureOf(const Value& entry)
{
    const QString standard = entry["std_filename"].text();
    return standard.isEmpty() ? entry["filename"].text() : standard;
}

} // namespace

BoardSquares shuffleSquares(const Value& reply, quint32 seed)
{
    BoardSquarePool pool(reply["count"], seed);
    BoardSquares squares;
    for (const Value& position : reply["sugoroku"]) {
        const QPointF point(position["coordx"].number(), position["coordy"].number());
        if (squares.empty()) {
            squares.push_back({point, "start", "/sugoroku/p-start.png"});
            continue;
        }
        const Value entry = pool.draw();
        squares.push_back({point, entry["kind"].text(), pictureOf(entry), entry["up_kind"].text()});
    }
    return squares;
}

QStringList statusKindsOfPool(const Value& reply)
{
    QStringList kinds;
    for (const Value& entry : reply["count"]) {
        if (isStatusKind(entry["kind"].text()))
            kinds += entry["kind"].text();
    }
    return kinds;
}

QString coachKindOf(const QString& practiceType)
{
    return coachKinds().value(practiceType);
}

bool isCoachKind(const QString& kind)
{
    return !coachKinds().key(kind).isEmpty();
}

BoardSquares coachSquares(BoardSquares squares, const QString& practiceType, const QString& upKind)
{
    const QString kind = coachKindOf(practiceType);
    for (size_t i = 1; i < squares.size(); ++i)
        squares[i] = {squares[i].point, kind, "/sugoroku/p-" + kind + ".png", upKind};
    return squares;
}
