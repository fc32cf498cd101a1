// Pages side by side, of which one is shown: a swipe or an arrow turns to the next.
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
// In a long list, pictures and players are loaded only near the page that is shown: see PageLoads.
#pragma once

#include "button/ButtonMotion.h"
#include "qn/ui/TouchArea.h"
#include "qn/util/LoadChain.h"
#include "runtime/Runtime.h"

#include <optional>

// Loads what the entries show, one after another. Turning to another block of pages unloads the previous block.
struct PageLoads {
    LoadChain::Load onLoad = {}; // takes the entry's index, and a handler to call when it is loaded
    Handler<int> onUnload = {};
    int pages = 1; // in a block; 0 is all. A block of one page is loaded when the page has stopped sliding.
    LoadOrder order = {};
};

struct PagerSetup {
    int count = 0;                        // of all entries
    int perPage = 1;                      // entries
    Handler<int, Container*> onMake = {}; // puts an entry on its page
    int page = 0;                         // shown first; at most the last one
    double distance = 1200;               // between two pages
    double pullLeft = stageWidth;         // how far the finger can drag a page
    double pullRight = stageWidth;
    double turningWay = 50; // a longer swipe turns the page
    double firmWay = 0;     // a shorter move does not drag the page: a finger that scrolls also moves sideways
    PageLoads loads = {};
    Handler<> onTurn = {};   // page() has changed, and the new page slides in
    Handler<> onTurned = {}; // the new page has stopped sliding
};

class SwipePager : public Object {
public:
    // For the buttons on a page: a touch that moves further sideways is a swipe, not a tap.
    static constexpr TapLimit tapLimit{.x = 20};

    // Uses the parts of a clip: `box` for the pages, the arrows `leftBtn` and `rightBtn`, and an optional `emptyMark`,
    // which is shown when there are no pages.
    explicit SwipePager(const Clip* clip, TextField* pageTxt = nullptr);
    // For parts with other names. The arrows and the text with the page number may be null.
    SwipePager(Container* box, DisplayObject* leftBtn, DisplayObject* rightBtn, TextField* pageTxt = nullptr);

    void init(const PagerSetup& setup); // replaces all pages
    void remove();

    int page() const { return _page; } // from 0
    int pageAll() const { return int(_pages.size()); }

    // The clip that onMake has put on the page for an entry, if it adds one clip for each; null before that.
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
    std::vector<Ref<Container>> _pages; // null until a page is needed
    int _page = 0;
    double _pressedAt = 0;
    std::optional<double> _restX; // the box's x before the drag, while one lasts
    double _wheeled = 0;          // since the last turn
    Ref<LoadChain> _loading;
};
