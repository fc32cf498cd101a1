#include "social/Screen.h"

#include "social/SocialInfo.h"

namespace {

void removeScreensIn(const Container& container)
{
    for (int i = container.childCount() - 1; i >= 0; --i) {
        const Ref<DisplayObject> child = container.childAt(i);
        if (Screen* const screen = dynamic_cast<Screen*>(child.get()))
            screen->remove();
        else if (const Container* const inner = dynamic_cast<const Container*>(child.get()))
            removeScreensIn(*inner);
    }
}

Value withSession(const Value& args)
{
    Value all{{"session_id", SocialInfo::instance().seid}};
    for (const auto& [key, value] : args.entries())
        all.set(key, value);
    return all;
}

} // namespace

void Screen::remove()
{
    endLife();
    removeScreensIn(*this);
    for (auto outpost = _outposts.rbegin(); outpost != _outposts.rend(); ++outpost)
        (*outpost)->close();
}

void call(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd)
{
    SocialInfo::instance().amfService(
        std::move(onSuccess), {}, "DOZID." + command, withSession(args), std::move(onEnd));
}

void callLoading(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd)
{
    SocialInfo::instance().amfService(
        std::move(onSuccess), {}, "DOZID." + command, withSession(args), std::move(onEnd), CallMode::Loading);
}

void callKeeping(const QString& command, Value args, Handler<const Value&> onSuccess, const Handler<>& readAgain)
{
    SocialInfo& info = SocialInfo::instance();
    callLoading(
        command, std::move(args), std::move(onSuccess), {&info, [=, &info] { info.readInBackground(readAgain); }});
}

void callOnce(const QString& command, Value args, Handler<const Value&> onSuccess, Handler<> onEnd)
{
    SocialInfo::instance().amfService(
        std::move(onSuccess), {}, "DOZID." + command, withSession(args), std::move(onEnd), CallMode::LoadingOnce);
}

void tell(const QString& text, Handler<> onOk)
{
    SocialInfo::instance().alert({}, text, "OK", std::move(onOk));
}

void ask(const QString& question, Handler<> onYes, Handler<> onNo)
{
    SocialInfo::instance().alert({}, question, "はい", std::move(onYes), "いいえ", std::move(onNo));
}

void returnToGround()
{
    SocialInfo::instance().moveScene(Scene::ground);
}
