#include "base/Object.h"

void LifeRef::destroy(Life* life)
{
    delete life;
}

LifeRef Object::life() const
{
    if (!_life)
        _life = new Life{const_cast<Object*>(this)};
    return LifeRef(_life);
}

void Object::release() const
{
    if (--_references > 0)
        return;
    if (_life)
        _life->object = nullptr; // before any destructor runs: nobody may reach half an object
    _references = 1;             // a destructor may pass its object around
    delete this;
}

Object::~Object()
{
    if (!_life)
        return;
    _life->object = nullptr; // a constructor that throws comes here without a release
    if (--_life->holders == 0)
        delete _life;
}
