// Opens the shop for practice tickets, to which no button leads yet.
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

namespace {

void openTickets(Game&)
{
    SocialInfo::instance().paymentType = SocialInfo::Tickets;
    SocialInfo::instance().addSceneOnStage("payment");
}

const Opener tickets("tickets", openTickets);

} // namespace
