// Prints the worst roads of a measurement when the program ends.
//
//     Worst slowest("The slowest roads", "ms", 50);
//     slowest.note(road.name, time);
#pragma once

#include <QString>

#include <algorithm>
#include <cstdio>
#include <map>
#include <vector>

class Worst {
public:
    Worst(const char* title, const char* unit, double limit) : _title(title), _unit(unit), _limit(limit) {}

    ~Worst()
    {
        constexpr size_t listed = 10;
        if (_figures.empty())
            return;
        std::vector<std::pair<double, QString>> roads;
        for (const auto& [road, figure] : _figures)
            roads.emplace_back(figure, road);
        std::ranges::sort(roads, std::greater());
        const auto over = std::ranges::count_if(roads, [this](const auto& road) { return road.first > _limit; });
        std::printf("\n%s (%td of %zu are over the limit of %.0f %s):\n", _title, over, roads.size(), _limit, _unit);
        roads.resize(std::min(roads.size(), std::max(listed, size_t(over))));
        for (const auto& [figure, road] : roads)
            std::printf("%8.1f %s  %s\n", figure, _unit, qUtf8Printable(road));
    }

    // Keeps the best of repeated measurements: the others were disturbed.
    void note(const QString& road, double figure)
    {
        double& best = _figures.try_emplace(road, figure).first->second;
        best = std::min(best, figure);
    }

private:
    const char* const _title;
    const char* const _unit;
    const double _limit;
    std::map<QString, double> _figures;
};
