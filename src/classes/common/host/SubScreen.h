// The place at which a host shows other screens, one at a time. Each opening makes a new screen; it is removed when it
// calls back, when the next one is opened, and with the host.
//
//     SubScreen _page{this};
//
//     _page.open<EmblemPage>({.replaces = {_menu}}).init(_page.ready(), _page.back());
//     _page.show<SharePresent>({.place = SubScreen::Dialog}).init(present, _page.back());
//
// A screen over everything covers the menu bar too: one that is left by the bar lifts it (LiftedParts.h).
//
//     SubScreen _page{this, SubScreen::WhenReady}; // the page on show stays until the next one is ready
#pragma once

#include "social/Screen.h"
#include "social/SoccerMenu.h"

#include <optional>

class SubScreen final : public Screen::Outpost {
public:
    enum Place {
        Inside, // the host, so below the menu bar where the host is
        Stage,  // over everything
        Dimmed, // over everything, which is dimmed and takes no touch
        Dialog, // the same for a drawing that lies around (0, 0): at the middle of the stage
    };

    enum Change { AtOnce, WhenReady }; // when the screen on show goes for the next one

    struct Options {
        Place place;                          // Inside, where it is left out
        std::vector<DisplayObject*> replaces; // hidden while the screen shows
        std::optional<MenuLayout> menu;       // meanwhile; a return button in it leads back
        Handler<> onShow;                     // after the screen has come on the display
        Handler<> onBack;                     // after it has gone by its way back
    };

    explicit SubScreen(Screen* host, Change change = AtOnce);
    ~SubScreen();

    // Raises the loading indicator. The screen shows when it calls ready(); if it never does, the host stays as it is.
    template <class T>
    T& open(Options options = {}, const Ref<T>& screen = create<T>())
    {
        begin(screen, std::move(options));
        startLoading();
        return *screen;
    }

    // For a screen that has nothing to wait for.
    template <class T>
    T& show(Options options = {}, const Ref<T>& screen = create<T>())
    {
        begin(screen, std::move(options));
        putUp();
        return *screen;
    }

    // For the screen opened last; they fall silent with it. As arguments of its init they are made after open().
    Handler<> ready() const;
    Handler<> back() const;

    void close() override; // without onBack
    Screen* shown() const; // the one opened last; none before it is ready

private:
    class Opening;

    void begin(Screen* screen, Options options);
    void putUp();
    void startLoading();

    Screen* const _host;
    const Change _change;
    Ref<Opening> _opening;
};
