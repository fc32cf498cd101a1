// Limits how deeply values are nested while they are read or written.
//
// A shared part counts in every place where it occurs. Otherwise a short message of references could build a tree so
// deep that walking or freeing it overflows the stack.
#pragma once

#include <algorithm>
#include <utility>

// Thrown for bytes that cannot be read and values that cannot be written; never leaves the functions that encode and
// decode.
struct AmfError {};

class AmfNesting {
public:
    // Reads or writes a part that lies one level deeper. Returns the number of levels in it.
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

    // Counts the levels of a finished part that occurs here once more.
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
