// Opens the boards and the request form to which no button leads yet, as the screens around them will.
#include "classes/city/community/CityAdminBoard.h"
#include "classes/city/community/CityCommunityPark.h"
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

void openForm(Game&)
{
    SubScreen& page = newPage();
    if (CityAdminBoard::admitUser())
        page.show<CityAdminBoard>({.place = SubScreen::Stage}).init(page.back());
}

const Opener team("teamBoard", [](Game&) { openBoard(groundTeamBoard()); });
const Opener own("ownBoard", [](Game&) { openBoard(groundUserBoard(50001, 50001)); });
const Opener other("otherBoard", [](Game&) { openBoard(groundUserBoard(50002, 50001)); });
const Opener park("park", [](Game&) { openBoard(cityCommunityPark()); });
const Opener form("requestForm", openForm);

} // namespace
