// A callback: a function and the object that it belongs to, its receiver.
//
//     _registBtn->on(Event::Tap, {this, &CityInherit::onTapRegistBtn});
//     after(0.5s, {this, [=] { page->remove(); }});
//
// A handler does not keep its receiver alive. Once the receiver is gone, or has ended the life in which the handler was
// made (Object::endLife), calling it does nothing. While it runs, the receiver stays alive. A function without
// parameters fits every handler.
#pragma once

#include "base/Object.h"

#include <array>
#include <cstring>
#include <type_traits>

// The part of a handler that does not depend on the kind of call: the receiver in one of its lives, and which of its
// methods is meant. Copies of a handler share it. It is not a template, since every handler in the game adds to the
// build time.
class HandlerCall {
public:
    void retain() { ++_holders; }
    void release()
    {
        if (--_holders == 0)
            delete this;
    }

    Object* receiver() const { return _life.number() == _number ? _life.object() : nullptr; }
    bool equals(const HandlerCall& other) const
    {
        return _method != Method() && _method == other._method && _number == other._number
            && _life.object() == other._life.object();
    }

protected:
    // Without a receiver, calling it does nothing.
    explicit HandlerCall(const Object* receiver)
        : _life(receiver ? receiver->life() : LifeRef()),
          _number(_life.number())
    {
    }
    virtual ~HandlerCall() = default;

    template <class F>
    void setMethod(F method)
    {
        static_assert(sizeof method <= sizeof _method);
        std::memcpy(_method.data(), &method, sizeof method);
    }

private:
    using Method = std::array<void*, 2>; // the bytes of a pointer to a member function; all zero for a lambda

    const LifeRef _life;
    const unsigned _number;
    Method _method{};
    int _holders = 1;
};

template <class... Args>
class Handler {
public:
    Handler() = default;
    Handler(std::nullptr_t) {}

    template <std::derived_from<Object> T, class F>
    Handler(T* receiver, F function) : _call(Ref<Base>::adopt(new Call<T, F>(receiver, std::move(function))))
    {
    }

    // Whether a call would reach its receiver.
    explicit operator bool() const { return _call && _call->receiver(); }

    void operator()(Args... args) const
    {
        if (!_call)
            return;
        const Ref<Base> call = _call; // the function may replace this very handler
        if (const Ref<Object> receiver = call->receiver())
            call->run(args...);
    }

    // The same method of the same object, in the same life; a lambda equals only copies of itself.
    friend bool operator==(const Handler& a, const Handler& b)
    {
        return a._call.get() == b._call.get() || (a._call && b._call && a._call->equals(*b._call));
    }

private:
    struct Base : HandlerCall {
        using HandlerCall::HandlerCall;
        virtual void run(Args... args) = 0;
    };

    template <class T, class F>
    struct Call final : Base {
        Call(T* object, F f) : Base(object), object(object), function(std::move(f))
        {
            if constexpr (std::is_member_function_pointer_v<F>)
                this->setMethod(function);
        }

        void run(Args... args) override
        {
            if constexpr (std::is_member_function_pointer_v<F>) {
                if constexpr (std::is_invocable_v<F, T*, Args...>)
                    (object->*function)(args...);
                else
                    (object->*function)();
            } else {
                if constexpr (std::is_invocable_v<F&, Args...>)
                    function(args...);
                else
                    function();
            }
        }

        T* object;
        F function;
    };

    Ref<Base> _call;
};
