#include "runtime/Clip.h"

#include "runtime/Canvas.h"
#include "runtime/Library.h"
#include "runtime/Runtime.h"
#include "runtime/Symbol.h"

#include <algorithm>

Clip::Clip() : _symbol(Library::takeSymbolUnderConstruction())
{
    if (_symbol)
        build();
}

int Clip::frameCount() const
{
    return _symbol ? _symbol->frameCount : 1;
}

bool Clip::decides() const
{
    const auto saysSo = [this](const SymbolPart& part) {
        return part.symbol && part.symbol->decides.value_or(false) && part.standsOn(_frame);
    };
    return _symbol && _symbol->decides.value_or(std::ranges::any_of(_symbol->parts, saysSo));
}

void Clip::gotoAndStop(int frame)
{
    _playing = false;
    goTo(frame);
}

void Clip::gotoAndPlay(int frame)
{
    _playing = true;
    goTo(frame);
}

void Clip::atFrame(int frame, Handler<> action)
{
    _actions.push_back({frame, std::move(action)});
}

void Clip::nextFrame()
{
    if (_playing && frameCount() > 1)
        goTo(_frame < frameCount() ? _frame + 1 : 1);
}

void Clip::paint(const Canvas& canvas) const
{
    Container::paint(_symbol && _symbol->sharp ? canvas.sharp() : canvas);
}

void Clip::enterDisplay()
{
    if (frameCount() > 1)
        Runtime::instance().playOnDisplay(this);
    Container::enterDisplay();
}

void Clip::build()
{
    setWindow(_symbol->window);
    const Library& library = Runtime::instance().library;
    _parts.reserve(_symbol->parts.size());
    for (const SymbolPart& part : _symbol->parts) {
        Ref<DisplayObject> object = part.again ? _parts[size_t(*part.again)] : library.makePart(part);
        _parts.push_back(std::move(object));
    }
    for (size_t i = 0; i < _parts.size(); ++i) {
        if (const QString& mask = _symbol->parts[i].mask; !mask.isEmpty())
            _parts[i]->setMask(findPart(mask));
    }
    for (const Ref<DisplayObject>& part : _parts)
        part->meetNeighbours(*this);
    _standing.resize(_parts.size());
    showFrame(1);
}

void Clip::goTo(int frame)
{
    frame = std::clamp(frame, 1, frameCount());
    if (frame == _frame)
        return;
    const Ref<Clip> alive(this); // its actions may remove it
    showFrame(frame);
    if (_frame == frame)
        runActions();
}

void Clip::showFrame(int frame)
{
    _frame = frame;
    for (size_t i = 0; i < _parts.size(); ++i) {
        const SymbolPart& part = _symbol->parts[i];
        const bool stood = _standing[i];
        if (stood && part.isStill())
            continue;
        _standing[i] = part.standsOn(_frame);
        if (_standing[i] && !stood)
            standPart(i);
        else if (stood && !_standing[i])
            dropPart(i);
        if (_standing[i] && _parts[i]->parent() == this) // otherwise code has put it elsewhere
            _parts[i]->place(part.placementOn(_frame));
    }
    if (_symbol && std::find(_symbol->stops.begin(), _symbol->stops.end(), _frame) != _symbol->stops.end())
        _playing = false;
}

// Adds a part that appears on this frame, right above the next lower part that is shown.
void Clip::standPart(size_t index)
{
    DisplayObject* const part = _parts[index];
    if (part->parent() && part->parent() != this)
        return;
    int place = 0;
    for (size_t below = index; below > 0 && place == 0; --below)
        place = _parts[below - 1] == part ? 0 : childIndex(_parts[below - 1]) + 1;
    if (part->parent() && childIndex(part) < place)
        --place;
    addChildAt(part, place);
}

void Clip::dropPart(size_t index)
{
    for (size_t i = 0; i < _parts.size(); ++i) {
        if (_parts[i] == _parts[index] && _symbol->parts[i].standsOn(_frame))
            return; // only its place among the others changes
    }
    removeChild(_parts[index]);
}

void Clip::runActions()
{
    const int reached = _frame;
    for (const Action& action : std::vector(_actions)) {
        if (action.frame == reached && _frame == reached)
            action.handler();
    }
}

DisplayObject* Clip::findPart(const QString& path) const
{
    const qsizetype dot = path.indexOf(QLatin1Char('.'));
    if (dot >= 0) {
        const Clip* const inner = find(path.left(dot));
        return inner ? inner->findPart(path.mid(dot + 1)) : nullptr;
    }
    const auto found = std::ranges::find(_parts, path, &DisplayObject::name);
    if (found != _parts.end())
        return *found;
    for (const Ref<DisplayObject>& part : _parts) {
        const Clip* const group = part->name().isEmpty() ? dynamic_cast<const Clip*>(part.get()) : nullptr;
        if (DisplayObject* const inGroup = group ? group->findPart(path) : nullptr)
            return inGroup;
    }
    return nullptr;
}

MissingPart Clip::missingPart(const QString& path, const DisplayObject* found) const
{
    const QString where = _symbol ? _symbol->file + QLatin1String(": ") + _symbol->name : "an empty clip";
    const QString fault
        = found ? " is of another kind than its class asks for" : " is missing, and its class asks for it";
    return MissingPart((where + QLatin1String(": part ") + path + fault).toStdString());
}
