// The objects read so far, in the order in which they began: later ones may refer to them by number.
#pragma once

#include "amf/AmfNesting.h"
#include "base/Value.h"

class AmfObjects {
public:
    explicit AmfObjects(AmfNesting& nesting) : _nesting(nesting) {}

    // Reads an object. Until that is done, a reference to it reads as nothing.
    template <class Read>
    Value add(Read read)
    {
        const size_t number = _objects.size();
        _objects.emplace_back();
        Value value;
        const int levels = _nesting.enter([&] { value = read(); });
        _objects[number] = {value, levels};
        return value;
    }

    const Value& at(size_t number) const
    {
        if (number >= _objects.size())
            throw AmfError();
        _nesting.addLevels(_objects[number].levels);
        return _objects[number].value;
    }

    // An array as the server uses it: a record if it has only named entries, otherwise a list.
    static Value array(std::vector<Value> items, std::vector<Value::Entry> entries)
    {
        if (items.empty() && !entries.empty())
            return Value::record(std::move(entries));
        return Value::list(std::move(items), std::move(entries));
    }

private:
    struct Known {
        Value value;
        int levels = 0;
    };

    AmfNesting& _nesting;
    std::vector<Known> _objects;
};
