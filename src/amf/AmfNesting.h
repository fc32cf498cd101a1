// Counts how deep values lie within values, while they are read or written, and keeps them from going too deep.
//
// A shared part counts in every place where it stands. Otherwise a chain of references, each level short to write,
// could build a tree so deep that whoever walks or frees it runs out of stack.
#pragma once

#include <algorithm>
#include <utility>

// Thrown for bytes that cannot be read and values that cannot be written; never leaves the functions that code and
// decode.
struct AmfError {};

class AmfNesting {
public:
    // Reads or writes a part that lies one level deeper. Gives the number of levels that it takes.
    template <class Part>
    int enter(Part part)
    {
        const int besides = std::exchange(_deepest, _depth);
        addLevels(1);
        ++_depth;
        part();
        --_depth;
        const int levels = _deepest - _depth;
        _deepest = std::max(_deepest, besides);
        return levels;
    }

    // Accounts for a finished part that stands here once more.
    void addLevels(int levels)
    {
        _deepest = std::max(_deepest, _depth + levels);
        if (_deepest > limit)
            throw AmfError();
    }

private:
    static constexpr int limit = 128;

    int _depth = 0;
    int _deepest = 0;
};
