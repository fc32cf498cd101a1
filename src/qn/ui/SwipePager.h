// Pages side by side, one of them on show: a swipe or an arrow turns to the next.
//
//     const Ref<SwipePager> _pager = make<SwipePager>(this);
//
//     void FriendList::onSuccessRead(const Value& reply)
//     {
//         _friends = reply["friends"].packed();
//         _pager->init({.count = _friends.size(), .perPage = 3, .onMake = {this, &FriendList::makeFriend}});
//     }
//
//     void FriendList::makeFriend(int i, Container* page) // shortly before its page is first shown
//     {
//         const Ref<Clip> card = create("FriendCard");
//         card->setPosition(50 + 360 * (i % 3), 110);
//         card->part<ButtonMotion>("btn").onExecute({this, [=, this] { choose(i); }}, SwipePager::tapLimit);
//         page->addChild(card);
//     }
//
// Pictures and players of a long list are loaded near the page on show only: see PageLoads.
#pragma once

#include "button/ButtonMotion.h"
#include "qn/ui/TouchArea.h"
#include "qn/util/LoadChain.h"
#include "runtime/Runtime.h"

#include <optional>

// What the entries of a list load, one after another. Turning to another block of pages drops what the block before has
// loaded.
struct PageLoads {
    LoadChain::Load onLoad = {}; // takes the entry, and the word to hand on when it is loaded
    Handler<int> onUnload = {};
    int pages = 1; // of a block, 0: all. A block of one page waits until the page has come to rest.
    LoadOrder order = {};
};

struct PagerSetup {
    int count = 0;                        // of all entries
    int perPage = 1;                      // entries
    Handler<int, Container*> onMake = {}; // puts an entry on its page
    int page = 0;                         // the first on show, or the last there is
    double distance = 1200;               // between two pages
    double pullLeft = stageWidth;         // how far the finger can draw a page
    double pullRight = stageWidth;
    double turningWay = 50; // a finger that went further turns the page
    double firmWay = 0;     // up to here the page stays where it is: a finger that scrolls it strays sideways too
    PageLoads loads = {};
    Handler<> onTurn = {};   // page() has changed and slides in
    Handler<> onTurned = {}; // and has come to rest
};

class SwipePager : public Object {
public:
    // For the buttons on a page: a finger that moves further across wants to turn it.
    static constexpr TapLimit tapLimit{.x = 20};

    // Takes the parts of a clip: `box`, in which the pages stand, the arrows `leftBtn` and `rightBtn`, and `emptyMark`,
    // if there is one, which shows when there are no pages.
    explicit SwipePager(const Clip* clip, TextField* pageTxt = nullptr);
    // For other parts. What a screen has not, arrows or the text with the page's number, is null.
    SwipePager(Container* box, DisplayObject* leftBtn, DisplayObject* rightBtn, TextField* pageTxt = nullptr);

    void init(const PagerSetup& setup); // in place of the pages that were there
    void remove();

    int page() const { return _page; } // from 0
    int pageAll() const { return int(_pages.size()); }

    // The clip that onMake has put on the page for an entry, if it puts one for each; none before that.
    template <class T = Clip>
    T* entry(int i) const
    {
        return dynamic_cast<T*>(findEntry(i));
    }

    void onTapLeft() { turn(-1); }
    void onTapRight() { turn(1); }

private:
    void onSwip(const Event& press);
    void onMove(const Event& move);
    void onWheel(const Event& wheel);
    void onMouseUpStage(const Event& release);
    void turn(int step);
    void onCompleteChangePage(Container* page);
    bool isTurning() const;
    DisplayObject* findEntry(int i) const;
    Container* makePage(int page);
    void prepareNextPage();
    void showArrows(bool left, bool right);
    void showNumber();

    struct Block {
        int first, end; // entries
        friend bool operator==(const Block&, const Block&) = default;
    };
    Block blockOf(int page) const;
    void loadCurrentImage();
    void unloadPreImage(const Block& block);

    const Ref<Container> _box;
    const Ref<DisplayObject> _leftBtn;
    const Ref<DisplayObject> _rightBtn;
    const Ref<TextField> _pageTxt;
    Ref<DisplayObject> _emptyMark;
    const Ref<TouchArea> _touchArea = make<TouchArea>();

    PagerSetup _setup;
    std::vector<Ref<Container>> _pages; // none where a page was not needed yet
    int _page = 0;
    double _pressedAt = 0;
    std::optional<double> _restX; // of the box, while the finger has it
    double _wheeled = 0;          // since the last turn
    Ref<LoadChain> _loading;
};
