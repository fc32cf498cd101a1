#include "classes/practice/sugoroku/ResultWrite.h"

#include "classes/common/practice/PracticeKinds.h"
#include "info/PracticeConfig.h"
#include "social/SocialInfo.h"

namespace {

// Enciphers a value, or every value in a record or a list, and remembers whether that ever failed.
struct Encipherer {
    Value operator()(const Value& value)
    {
        if (!value.isList() && !value.isRecord()) {
            const std::optional<QString> text = SocialInfo::instance().encrypt(value.text());
            failed = failed || !text;
            return text.value_or("");
        }
        Value enciphered = value.isList() ? Value::list() : Value::record();
        for (const Value& item : value.items())
            enciphered.append((*this)(item));
        for (const auto& [key, entry] : value.entries())
            enciphered.set(key, (*this)(entry));
        return enciphered;
    }

    bool failed = false;
};

Value selectedMenu()
{
    Value keys = Value::list();
    for (const Value& kind : PracticeConfig::instance().statusUp) {
        if (!kind.isNothing())
            keys.append(kindName(kind.text()));
    }
    return keys;
}

} // namespace

std::optional<Value> resultWriteArguments()
{
    const PracticeConfig& practice = PracticeConfig::instance();
    Encipherer encipher;
    Value items = encipher({{"qn", practice.plusMoney}, {"stadium_zeny", practice.plusStadiumZeny},
        {"gift", practice.plusGift}, {"card", practice.plusCard}});
    items.set("card_player", practice.plusCardPlayer);
    Value args{{"add_practices_level", practice.plusMenuLevel},
        {"add_practices_point", encipher(practice.plusStatusPoint)}, {"add_items", items},
        {"use_items", {{"card", practice.useCard}}}, {"max_continuous_win", encipher(practice.maxWins)},
        {"selected_menu", selectedMenu()}};
    if (practice.hasFriend())
        args.set("friend_uid", practice.friendData["uid"]);
    return encipher.failed ? std::optional<Value>() : args;
}
