// A container with frames and named parts, as a scene module describes it. Made without a symbol, it is empty.
//
//     class RulesPanel : public Clip {
//         Part<TextField> contentTxt{this, "contentTxt"};
//         Part<> returnBtn{this, "returnBtn"};
//     };
//     static const SymbolClass<RulesPanel> symbol("Rule1");
//
// Frames count from 1. A clip plays by itself once it is on the display; after the last frame comes the first.
#pragma once

#include "runtime/Container.h"

#include <stdexcept>

struct Symbol;

// Thrown when a symbol lacks a part that its class asks for.
class MissingPart : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

class Clip : public Container {
public:
    Clip();

    int currentFrame() const { return _frame; }
    int frameCount() const;
    bool playing() const { return _playing; }
    void play() { _playing = true; }
    void stop() { _playing = false; }
    void gotoAndStop(int frame);
    void gotoAndPlay(int frame);
    void atFrame(int frame, Handler<> action); // runs whenever the playhead reaches the frame, also by a jump

    // Finds a part by its name or its path: "stamemBtn.main.perTxt". It is the same object on all frames. Groups
    // without a name are left out of the path.
    template <class T = Clip>
    T* find(const QString& path) const // none if there is no such part
    {
        return dynamic_cast<T*>(findPart(path));
    }
    template <class T = Clip>
    T& part(const QString& path) const // throws MissingPart if there is no such part
    {
        if (T* const found = find<T>(path))
            return *found;
        throw missingPart(path, findPart(path));
    }

    const Symbol* symbol() const { return _symbol.get(); }

    // Whether a tap on it commits to something: the drawing marks the clip itself, or a part on this frame.
    bool decides() const;

protected:
    void paint(const Canvas& canvas) const override;
    void enterDisplay() override;

private:
    struct Action {
        int frame;
        Handler<> handler;
    };

    friend class Runtime;

    void build();
    void nextFrame(); // called by the runtime
    void goTo(int frame);
    void showFrame(int frame);
    void standPart(size_t index);
    void dropPart(size_t index);
    void runActions();
    DisplayObject* findPart(const QString& path) const;
    MissingPart missingPart(const QString& path, const DisplayObject* found) const;

    std::shared_ptr<const Symbol> _symbol;
    std::vector<Ref<DisplayObject>> _parts; // as the symbol lists them; the same name is the same object
    std::vector<bool> _standing;            // which of them the current frame shows
    std::vector<Action> _actions;
    int _frame = 1;
    bool _playing = true;
    bool _ticking = false; // the runtime calls nextFrame
};

// A member that holds a part of its clip. If the part is missing or of another kind, loading the module fails with an
// error that names it.
template <class T = Clip>
class Part {
public:
    Part(const Clip* clip, const char* path) : _part(&clip->part<T>(QString::fromLatin1(path))) {}

    T* operator->() const { return _part; }
    T& operator*() const { return *_part; }
    operator T*() const { return _part; }

private:
    Ref<T> _part;
};

// Parts that differ by their number: "list1", "list2"… (or from "list0" on), as many as the symbol has. Indexes count
// from 0.
template <class T = Clip>
class Parts {
public:
    Parts(const Clip* clip, const char* name)
    {
        const QString start = QString::fromLatin1(name);
        int number = clip->find<DisplayObject>(start + QLatin1Char('0')) ? 0 : 1;
        do
            _parts.emplace_back(&clip->part<T>(start + QString::number(number++)));
        while (clip->find<DisplayObject>(start + QString::number(number)));
    }

    int size() const { return int(_parts.size()); }
    T* operator[](int index) const { return index >= 0 && index < size() ? _parts[size_t(index)].get() : nullptr; }
    auto begin() const { return _parts.begin(); }
    auto end() const { return _parts.end(); }

private:
    std::vector<Ref<T>> _parts;
};
