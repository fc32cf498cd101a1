// Shows other screens for a host, one at a time. Each opening creates a new screen. It is removed when it calls back(),
// when the next one opens, or with the host.
//
//     SubScreen _page{this};
//
//     _page.open<EmblemPage>({.replaces = {_menu}}).init(_page.ready(), _page.back());
//     _page.show<SharePresent>({.place = SubScreen::Dialog}).init(present, _page.back());
//
// A screen over everything covers the menu bar too. If the user is to leave it by the bar, it must lift the bar
// (LiftedParts.h).
//
//     SubScreen _page{this, SubScreen::WhenReady}; // the page on show stays until the next one is ready
#pragma once

#include "social/Screen.h"
#include "social/SoccerMenu.h"

#include <optional>

class SubScreen final : public Screen::Outpost {
public:
    enum Place {
        Inside, // in the host, and so behind the menu bar if the host is
        Stage,  // over everything
        Dimmed, // over everything, which is dimmed and takes no touch
        Dialog, // like Dimmed, for a drawing around (0, 0): centred on the stage
    };

    enum Change { AtOnce, WhenReady }; // when the next screen replaces the current one

    struct Options {
        Place place;                          // Inside by default
        std::vector<DisplayObject*> replaces; // hidden while the screen is shown
        std::optional<MenuLayout> menu;       // the menu bar meanwhile; its return button closes the screen
        Handler<> onShow;                     // after the screen has been put on the display
        Handler<> onBack;                     // after it has been left by back() or the return button
    };

    explicit SubScreen(Screen* host, Change change = AtOnce);
    ~SubScreen();

    // Shows the loading indicator. The screen appears when it calls ready(); if it never does, the host stays as it is.
    template <class T>
    T& open(Options options = {}, const Ref<T>& screen = create<T>())
    {
        begin(screen, std::move(options));
        startLoading();
        return *screen;
    }

    // Shows a screen at once, if it has nothing to wait for.
    template <class T>
    T& show(Options options = {}, const Ref<T>& screen = create<T>())
    {
        begin(screen, std::move(options));
        putUp();
        return *screen;
    }

    // Callbacks for the screen opened last; they do nothing once it is closed. Get them after open(), for example as
    // arguments of the screen's init().
    Handler<> ready() const;
    Handler<> back() const;

    void close() override; // without onBack
    Screen* shown() const; // the one opened last; null before it is ready

private:
    class Opening;

    void begin(Screen* screen, Options options);
    void putUp();
    void startLoading();

    Screen* const _host;
    const Change _change;
    Ref<Opening> _opening;
};
