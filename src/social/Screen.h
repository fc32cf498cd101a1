// What is opened with an `init` of its own and ended with `remove`: a scene, a page, a dialog.
//
//     void EmblemPage::remove() // only where there is more to end than handlers, sub-screens and lifted parts
//     {
//         Screen::remove();
//         SocialInfo::instance().removeAdBanner();
//     }
#pragma once

#include "runtime/Clip.h"

class Screen : public Clip {
public:
    // A member that puts something outside its screen, and takes it back when the screen is removed.
    class Outpost {
    public:
        virtual void close() = 0;

    protected:
        explicit Outpost(Screen* screen) { screen->_outposts.push_back(this); }
        Outpost(const Outpost&) = delete;
        ~Outpost() = default;
    };

    // Silences the screen's handlers and takes down all that it has put up, wherever that lies. Safe in every state,
    // and twice. Whoever has shown the screen takes it off the display.
    virtual void remove()
    {
        endLife();
        for (auto outpost = _outposts.rbegin(); outpost != _outposts.rend(); ++outpost)
            (*outpost)->close();
    }

private:
    std::vector<Outpost*> _outposts;
};
