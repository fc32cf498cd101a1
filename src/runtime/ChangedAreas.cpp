#include "runtime/ChangedAreas.h"

#include <algorithm>
#include <optional>

namespace {

constexpr qint64 costOfAnArea = 48 * 48; // pixels: repainting this many is cheaper than one more rectangle
constexpr size_t mostAreas = 48;
constexpr double mostOfTheSurface = 0.7;

qint64 pixelsOf(const QRect& area)
{
    return qint64(area.width()) * area.height();
}

// The content of layers is compared separately.
bool looksAlike(const Stroke& a, const Stroke& b)
{
    if (a.area != b.area || a.opacity != b.opacity || bool(a.layer) != bool(b.layer))
        return false;
    if (a.layer)
        return a.layer->colorChange == b.layer->colorChange && a.layer->mask.empty() == b.layer->mask.empty();
    return a.image.cacheKey() == b.image.cacheKey() && a.place == b.place;
}

// Finds the strokes of a list by their look.
class StrokeIndex {
public:
    explicit StrokeIndex(const Strokes& strokes) : _strokes(strokes) {}

    std::optional<size_t> find(const Stroke& stroke, size_t from)
    {
        if (from < _strokes.size() && looksAlike(_strokes[from], stroke))
            return from;
        if (_entries.empty())
            sort();
        const Entry wanted(keyOf(stroke), from);
        auto entry = std::lower_bound(_entries.begin(), _entries.end(), wanted);
        for (; entry != _entries.end() && entry->first == wanted.first; ++entry) {
            if (looksAlike(_strokes[entry->second], stroke))
                return entry->second;
        }
        return std::nullopt;
    }

private:
    using Entry = std::pair<size_t, size_t>; // a key, and the index in the list

    static size_t keyOf(const Stroke& stroke)
    {
        return qHashMulti(0, stroke.image.cacheKey(), stroke.area.x(), stroke.area.y());
    }

    void sort()
    {
        for (size_t i = 0; i < _strokes.size(); ++i)
            _entries.emplace_back(keyOf(_strokes[i]), i);
        std::sort(_entries.begin(), _entries.end());
    }

    const Strokes& _strokes;
    std::vector<Entry> _entries;
};

class Changes {
public:
    explicit Changes(const QRect& surface) : _surface(surface) {}

    // Strokes that both lists have, in the same order, change nothing. All others do.
    void compare(const Strokes& before, const Strokes& now)
    {
        StrokeIndex index(before);
        size_t next = 0;
        for (const Stroke& stroke : now) {
            if (isWhole())
                return;
            const std::optional<size_t> same = index.find(stroke, next);
            if (!same) {
                add(stroke.area);
                continue;
            }
            for (; next < *same; ++next)
                add(before[next].area);
            if (const Layer* const layer = before[next++].layer.get()) {
                compare(layer->content, stroke.layer->content);
                compare(layer->mask, stroke.layer->mask);
            }
        }
        for (; next < before.size(); ++next)
            add(before[next].area);
    }

    std::vector<QRect> areas() const { return isWhole() ? std::vector{_surface} : _areas; }

private:
    bool isWhole() const { return double(_pixels) > mostOfTheSurface * double(pixelsOf(_surface)); }

    void add(QRect area)
    {
        if (isWhole() || (!_areas.empty() && _areas.back().contains(area)))
            return;
        const auto waste
            = [&](const QRect& other) { return pixelsOf(area | other) - pixelsOf(area) - pixelsOf(other); };
        while (!_areas.empty()) {
            const auto nearest = std::ranges::min_element(_areas, {}, waste);
            if (waste(*nearest) > costOfAnArea && _areas.size() < mostAreas)
                break;
            area |= *nearest;
            _pixels -= pixelsOf(*nearest);
            _areas.erase(nearest);
        }
        _areas.push_back(area);
        _pixels += pixelsOf(area);
    }

    const QRect _surface;
    std::vector<QRect> _areas; // they may overlap
    qint64 _pixels = 0;        // of all areas together
};

} // namespace

std::vector<QRect> changedAreas(const Strokes& before, const Strokes& now, const QRect& surface)
{
    Changes changes(surface);
    changes.compare(before, now);
    return changes.areas();
}
