#include "classes/common/host/SubScreen.h"

#include "chara/ChatterCharacter.h"
#include "runtime/Canvas.h"
#include "runtime/FreshImage.h"
#include "runtime/Picture.h"
#include "runtime/Runtime.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"

// One screen, from its creation to its removal, with everything that it has changed around it.
class SubScreen::Opening : public Object {
public:
    Opening(Screen* host, Screen* screen, Options options)
        : _host(host),
          _screen(screen),
          _options(std::move(options)),
          _replaced(_options.replaces.begin(), _options.replaces.end())
    {
    }

    Screen* shown() const { return _shown ? _screen.get() : nullptr; }

    // Keeps the previous screen visible until this one is shown.
    void follow(const Ref<Opening>& last)
    {
        _last = last->_shown ? last : std::exchange(last->_last, nullptr);
        if (!last->_shown)
            last->close();
    }

    void startLoading() { _indicator = SocialInfo::instance().screen().startLoading(); }

    void onReady()
    {
        SocialInfo::instance().stopLoading();
        putUp();
    }

    void putUp()
    {
        if (std::exchange(_shown, true))
            return;
        if (_last)
            std::exchange(_last, nullptr)->close();
        std::erase_if(_replaced, [](const Weak<DisplayObject>& object) { return !object || !object->visible(); });
        showReplaced(false);
        takeMenu();
        place();
        _options.onShow();
    }

    void onBack()
    {
        close();
        _options.onBack();
    }

    void close()
    {
        endLife();
        if (_last)
            std::exchange(_last, nullptr)->close();
        const Ref<Screen> screen = std::exchange(_screen, nullptr);
        if (!screen)
            return;
        if (_filter)
            fade(*screen);
        screen->remove();
        screen->removeFromParent();
        if (!std::exchange(_shown, false))
            return stopOwnLoading();
        if (_options.place != Inside)
            ButtonMotion::dropPendingActions(); // of buttons tapped just before it closed
        showReplaced(true);
        giveMenuBack();
    }

private:
    // Hides the loading indicator, unless another caller has shown it since.
    void stopOwnLoading() const { SocialInfo::instance().screen().stopLoading(_indicator); }

    // Fades out a dialog and its dimming as one picture. Otherwise the dimming alone would darken the stage for a
    // moment. Under a screen that covered the whole stage, the dimming was not visible and is just removed.
    void fade(const Screen& screen) const
    {
        constexpr QSizeF stage(stageWidth, stageHeight);
        if (screen.stageMatrix().mapRect(screen.bounds()).contains({{}, stage}))
            return _filter->removeFromParent();
        const double scale = Runtime::instance().displayScale;
        QImage image = clearImage((stage * scale).toSize());
        Strokes strokes;
        const Canvas canvas(strokes, image.size(), QTransform::fromScale(scale, scale));
        screen.draw(canvas); // before the dimming: strokes are listed from the top down
        _filter->draw(canvas);
        paintStrokes(image, strokes);
        _filter->removeChildren();
        _filter->addChild(make<Picture>(image, scale));
        ScreenServices::vanish(_filter);
    }

    void showReplaced(bool visible) const
    {
        for (const Weak<DisplayObject>& object : _replaced) {
            if (object)
                object->setVisible(visible);
        }
    }

    void takeMenu()
    {
        if (!_options.menu)
            return;
        SocialInfo& info = SocialInfo::instance();
        _menuBefore = info.menu->state();
        _returnBefore = std::exchange(info.onReturn, {this, &Opening::onBack});
        info.menu->layOut(*_options.menu);
        _menuHolders.emplace_back(this);
    }

    // Restores the menu bar. If a later screen has taken it meanwhile, that one will restore what this one found.
    void giveMenuBack()
    {
        if (!_menuBefore)
            return;
        std::erase_if(_menuHolders, [](const Weak<Opening>& holder) { return !holder; });
        const auto later = _menuHolders.erase(std::ranges::find(_menuHolders, this, &Weak<Opening>::get));
        if (later != _menuHolders.end()) {
            (*later)->_menuBefore = _menuBefore;
            (*later)->_returnBefore = _returnBefore;
            return;
        }
        SocialInfo& info = SocialInfo::instance();
        info.menu->restore(*_menuBefore);
        info.onReturn = _returnBefore;
    }

    void place()
    {
        if (_options.place == Inside)
            return _host->addChild(_screen);
        ButtonMotion::dropPendingActions();
        ChatterCharacter::onStageCovered();
        ScreenServices& display = SocialInfo::instance().screen();
        if (_options.place != Stage) {
            _filter = create("Filter");
            display.addOnStage(_filter);
            ScreenServices::appear(_filter);
        }
        if (_options.place == Dialog)
            _screen->setPosition(stageWidth / 2, stageHeight / 2);
        display.addOnStage(_screen);
    }

    static inline std::vector<Weak<Opening>> _menuHolders; // in the order in which they took the bar

    const Weak<Screen> _host;
    Ref<Screen> _screen; // null once it is closed
    const Options _options;
    std::vector<Weak<DisplayObject>> _replaced; // the host itself may be among them
    Ref<Opening> _last;                         // the previous one, visible until this one is shown
    bool _shown = false;
    int _indicator = 0; // what startLoading() returned for this screen
    Ref<Clip> _filter;
    std::optional<SoccerMenu::State> _menuBefore;
    Handler<> _returnBefore;
};

SubScreen::SubScreen(Screen* host, Change change) : Outpost(host), _host(host), _change(change) {}

SubScreen::~SubScreen() = default;

Handler<> SubScreen::ready() const
{
    return {_opening.get(), &Opening::onReady};
}

Handler<> SubScreen::back() const
{
    return {_opening.get(), &Opening::onBack};
}

void SubScreen::close()
{
    if (const Ref<Opening> opening = std::exchange(_opening, nullptr))
        opening->close();
}

Screen* SubScreen::shown() const
{
    return _opening ? _opening->shown() : nullptr;
}

void SubScreen::begin(Screen* screen, Options options)
{
    const Ref<Opening> opening = make<Opening>(_host, screen, std::move(options));
    if (_change == WhenReady && _opening)
        opening->follow(_opening);
    else
        close();
    _opening = opening;
}

void SubScreen::putUp()
{
    _opening->putUp();
}

void SubScreen::startLoading()
{
    _opening->startLoading();
}
