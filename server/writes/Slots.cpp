// Reads a player's three slots.
#include "server/writes/Belongings.h"

namespace {

constexpr char user[] = "world/players/main";
constexpr char selected[] = "user/selected";
constexpr char defaultPlayer[] = "user/squad/iid={args/iid}";

constexpr char skills[] = "skills";
constexpr char abilities[] = "abilities";
constexpr char drinks[] = "drinks";

template <const char* player, const char* kind>
Value readSlots(Request& request)
{
    return {{kind, inSlots(request.read(player)[kind])}};
}

const Command commands[] = {
    {"DOZID.readUserEquipSkill", {}, readSlots<user, skills>},
    {"DOZID.readUserEquipAbility", {}, readSlots<user, abilities>},
    {"DOZID.readUserEquipDrink", {}, readSlots<user, drinks>},
    {"DOZID.readSelectedPlayerEquipSkill", {}, readSlots<selected, skills>},
    {"DOZID.readSelectedPlayerEquipAbility", {}, readSlots<selected, abilities>},
    {"DOZID.readSelectedPlayerEquipDrink", {"iid"}, readSlots<selected, drinks>},
    {"DOZID.readNpcEquipDrink", {"iid"}, readSlots<defaultPlayer, drinks>},
};

} // namespace
