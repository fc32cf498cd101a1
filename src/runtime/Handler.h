// The one way to be called back: a function and the object that it belongs to.
//
//     closeBtn->on(Event::Tap, {this, &CommentBoard::onTapCloseBtn});
//     after(0.5s, {this, [=] { page->remove(); }});
//
// A handler does not keep its receiver alive. Once the receiver is gone, or has ended the life in which the handler was
// made (Object::endLife), calling it does nothing. While it runs, the receiver stays alive. A function that takes no
// arguments may stand for one that does.
#pragma once

#include "runtime/Object.h"

#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>

template <class... Args>
class Handler {
public:
    Handler() = default;
    Handler(std::nullptr_t) {}

    template <std::derived_from<Object> T, class F>
    Handler(T* receiver, F function) : _call(std::make_shared<Call<T, F>>(receiver, std::move(function)))
    {
    }

    // Whether a call would reach its receiver.
    explicit operator bool() const { return _call && _call->receiver(); }

    void operator()(Args... args) const
    {
        if (!_call)
            return;
        const std::shared_ptr<Base> call = _call; // the function may replace this very handler
        if (const Ref<Object> receiver = call->receiver())
            call->run(args...);
    }

    // The same method of the same object, in the same life; a lambda equals only copies of itself.
    friend bool operator==(const Handler& a, const Handler& b)
    {
        return a._call == b._call || (a._call && b._call && a._call->equals(*b._call));
    }

private:
    struct Base {
        explicit Base(const Object* object) : life(object->life()), number(life.number()) {}
        virtual ~Base() = default;
        virtual void run(Args... args) = 0;
        virtual bool equals(const Base& other) const = 0;
        Object* receiver() const { return life.number() == number ? life.object() : nullptr; }

        LifeRef life;
        unsigned number;
    };

    template <class T, class F>
    struct Call final : Base {
        Call(T* object, F f) : Base(object), object(object), function(std::move(f)) {}

        void run(Args... args) override
        {
            if constexpr (std::is_member_function_pointer_v<F>) {
                if constexpr (std::is_invocable_v<F, T*, Args...>)
                    std::invoke(function, object, args...);
                else
                    std::invoke(function, object);
            } else {
                if constexpr (std::is_invocable_v<F&, Args...>)
                    function(args...);
                else
                    function();
            }
        }

        bool equals(const Base& other) const override
        {
            if constexpr (std::is_member_function_pointer_v<F>) {
                const auto* same = dynamic_cast<const Call*>(&other);
                return same && same->object == object && same->number == this->number && same->function == function;
            }
            return false;
        }

        T* object;
        F function;
    };

    std::shared_ptr<Base> _call;
};
