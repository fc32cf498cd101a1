#include "classes/common/practice/PracticeKinds.h"

#include "base/Position.h"

#include <QHash>

#include <algorithm>

const std::array<PracticeType, 5>& practiceTypes()
{
    static const QStringList basic{"stk_power", "stk_speed", "stk_stamina"};
    static const QStringList mental{"stm_handan", "stm_kyoutyou", "stm_mental"};
    static const std::array<PracticeType, 5> types{{
        {"balance", "00", "nihon", {}, {}},
        {"basic", "01", "camerun", basic, basic},
        {"offense", "02", "burajiru", {"sta_shoot", "sta_pass", "sta_dribble", "sta_technique", "sta_trap"},
            {"sta_pass", "sta_tobidasi", "sta_tactics", "sta_tousotu"}},
        {"defense", "03", "itaria", {"std_tackle", "std_passcut", "std_heading", "std_tactics"},
            {"std_technique", "std_saving", "std_feeling", "std_danger", "std_pk"}},
        {"mental", "04", "doitu", mental, mental},
    }};
    return types;
}

const PracticeType& practiceTypeOf(const QString& id)
{
    const auto type = std::ranges::find(practiceTypes(), id, &PracticeType::id);
    return type == practiceTypes().end() ? practiceTypes().front() : *type;
}

bool isReleased(const PracticeType& type, const Value& reply)
{
    return reply["release"][type.id].truth();
}

QStringList kindsOf(const PracticeType& type, const Value& reply)
{
    if (type.id != "balance")
        return reply["player"]["position"].integer() == goalkeeperPosition ? type.keeperKinds : type.fieldKinds;
    return kindsIn(reply["balance_list"]);
}

QStringList kindsIn(const Value& list)
{
    QStringList kinds;
    for (const Value& kind : list) {
        if (isStatusKind(kind.text()))
            kinds += kind.text();
    }
    return kinds;
}

QString kindName(const QString& kind)
{
    static const QHash<QString, QString> statusKeys{
        {"sta_dribble", "dribble_intuition"},
        {"sta_heading", "heading_sense"},
        {"sta_pass", "pass"},
        {"sta_shoot", "shoot_saving"},
        {"sta_tactics", "strategy"},
        {"sta_technique", "technique"},
        {"sta_tobidasi", "trap_rushout"},
        {"sta_tousotu", "passcut_leadership"},
        {"sta_trap", "trap_rushout"},
        {"std_danger", "heading_sense"},
        {"std_feeling", "dribble_intuition"},
        {"std_heading", "heading_sense"},
        {"std_passcut", "passcut_leadership"},
        {"std_pk", "tackle_pk"},
        {"std_saving", "shoot_saving"},
        {"std_tackle", "tackle_pk"},
        {"std_tactics", "strategy"},
        {"std_technique", "technique"},
        {"std_tousotu", "passcut_leadership"},
        {"stk_power", "power"},
        {"stk_speed", "speed"},
        {"stk_stamina", "stamina"},
        {"stm_handan", "judgment"},
        {"stm_kyoutyou", "cooperation"},
        {"stm_mental", "mental"},
    };
    return statusKeys.value(kind);
}

bool isStatusKind(const QString& kind)
{
    return !kindName(kind).isEmpty();
}
