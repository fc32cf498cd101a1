// Opens the players' message boards, to which no button leads yet, as the player card will.
#include "classes/common/host/SubScreen.h"
#include "classes/ground/GroundBoards.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

namespace {

struct Host : Screen {
    SubScreen page{this};
};

void openBoard(const BoardMode& mode)
{
    const Ref<Host> host = make<Host>();
    SocialInfo::instance().screen().addOnStage(host);
    SubScreen& page = host->page;
    const Handler<> leave{host.get(), [shown = host.get()] { shown->removeFromParent(); }};
    page.open<CommentBoard>({.place = SubScreen::Dialog, .onBack = leave}).init(mode, page.ready(), page.back());
}

const Opener own("ownBoard", [](Game&) { openBoard(groundUserBoard(50001, 50001)); });
const Opener other("otherBoard", [](Game&) { openBoard(groundUserBoard(50002, 50001)); });

} // namespace
