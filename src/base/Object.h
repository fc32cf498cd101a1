// The base of all reference-counted objects: display objects, screens, services.
//
// An object is made with make<T>() and lives as long as a Ref holds it. Parents hold their children. References that
// must not keep an object alive are Weak or, for callbacks, Handler.
#pragma once

#include <concepts>
#include <cstddef>
#include <utility>

class Object;

// The part of an object that Weak and Handler refer to. It outlives the object itself.
struct Life {
    Object* object;
    unsigned number = 0; // rises with every Object::endLife
    int holders = 1;
};

class LifeRef {
public:
    LifeRef() = default;
    explicit LifeRef(Life* life) : _life(life)
    {
        if (_life)
            ++_life->holders;
    }
    LifeRef(const LifeRef& other) : LifeRef(other._life) {}
    LifeRef(LifeRef&& other) noexcept : _life(std::exchange(other._life, nullptr)) {}
    LifeRef& operator=(LifeRef other) noexcept
    {
        std::swap(_life, other._life);
        return *this;
    }
    ~LifeRef()
    {
        if (_life && --_life->holders == 0)
            destroy(_life);
    }

    Object* object() const { return _life ? _life->object : nullptr; }
    unsigned number() const { return _life ? _life->number : 0; }

private:
    static void destroy(Life* life);

    Life* _life = nullptr;
};

class Object {
public:
    // Handlers that were made before this call are no longer called. A screen calls this in its remove(), so that
    // replies, timers, tweens and pictures that come later do nothing. Handlers made from here on belong to a new life.
    void endLife()
    {
        if (_life)
            ++_life->number;
    }

    LifeRef life() const;

    void retain() const { ++_references; }
    void release() const;

    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

protected:
    Object() = default;
    virtual ~Object();

private:
    mutable int _references = 1; // held by make(): a constructor may pass its object around
    mutable Life* _life = nullptr;
};

template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : _object(object)
    {
        if (_object)
            _object->retain();
    }
    Ref(const Ref& other) : Ref(other._object) {}
    Ref(Ref&& other) noexcept : _object(std::exchange(other._object, nullptr)) {}
    template <std::derived_from<T> U>
    Ref(const Ref<U>& other) : Ref(other.get())
    {
    }
    Ref& operator=(Ref other) noexcept
    {
        std::swap(_object, other._object);
        return *this;
    }
    ~Ref()
    {
        if (_object)
            _object->release();
    }

    // Takes over the first reference to a new object.
    static Ref adopt(T* object)
    {
        Ref ref;
        ref._object = object;
        return ref;
    }

    T* get() const { return _object; }
    T* operator->() const { return _object; }
    T& operator*() const { return *_object; }
    operator T*() const { return _object; }

private:
    T* _object = nullptr;
};

inline void (*watchNewObject)(const Object*) = nullptr; // set while objects are counted (debug/InstanceWatcher.h)

template <class T, class... Args>
Ref<T> make(Args&&... args)
{
    Ref<T> object = Ref<T>::adopt(new T(std::forward<Args>(args)...));
    if (watchNewObject)
        watchNewObject(object);
    return object;
}

// A reference that does not keep its object alive. It becomes null when the object is gone.
template <class T>
class Weak {
public:
    Weak() = default;
    Weak(T* object) : _life(object ? object->life() : LifeRef()), _object(object) {}
    Weak(const Ref<T>& object) : Weak(object.get()) {}

    T* get() const { return _life.object() ? _object : nullptr; }
    T* operator->() const { return get(); }
    operator T*() const { return get(); }

private:
    LifeRef _life;
    T* _object = nullptr;
};
