// Opens the shop for practice tickets, to which no button leads yet.
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

namespace {

void openTickets(Game&)
{
    constexpr int ticketType = 2;
    SocialInfo::instance().paymentType = ticketType;
    SocialInfo::instance().addSceneOnStage("payment");
}

const Opener tickets("tickets", openTickets);

} // namespace
