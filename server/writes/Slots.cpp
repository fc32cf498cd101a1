// Reading a player's three slots. A player keeps only what is worn; the reply has a record for an empty slot too.
#include "server/Request.h"

namespace {

constexpr int slotCount = 3;

constexpr char user[] = "world/players/main";
constexpr char selected[] = "user/selected";
constexpr char defaultPlayer[] = "user/squad/iid={args/iid}";

constexpr char skills[] = "skills";
constexpr char abilities[] = "abilities";
constexpr char drinks[] = "drinks";

template <const char* player, const char* kind>
Value readSlots(Request& request)
{
    const Value empty{{"nid", 0}, {"bid", 0}, {"name", ""}};
    const Value worn = request.read(player)[kind];
    Value slotted = Value::list();
    for (int no = 1; no <= slotCount; ++no) {
        const auto found = std::ranges::find(worn, no, [](const Value& item) { return item["no"].integer(); });
        slotted.append(found == worn.end() ? empty : *found);
    }
    return {{kind, slotted}};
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
