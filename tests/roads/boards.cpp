// Opens the boards to which no button leads yet, as the screens around them will.
#include "classes/common/host/SubScreen.h"
#include "classes/ground/GroundBoards.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

namespace {

struct Host : Screen {
    SubScreen page{this};
};

SubScreen& newPage()
{
    const Ref<Host> host = make<Host>();
    SocialInfo::instance().screen().addOnStage(host);
    return host->page;
}

void openBoard(const BoardMode& mode)
{
    SubScreen& page = newPage();
    page.open<CommentBoard>({.place = SubScreen::Dialog}).init(mode, page.ready(), page.back());
}

const Opener team("teamBoard", [](Game&) { openBoard(groundTeamBoard()); });
const Opener own("ownBoard", [](Game&) { openBoard(groundUserBoard(50001, 50001)); });
const Opener other("otherBoard", [](Game&) { openBoard(groundUserBoard(50002, 50001)); });

} // namespace
