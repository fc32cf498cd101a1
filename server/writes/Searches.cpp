// The searches for clubs.
#include "server/Request.h"

namespace {

// Half-width and full-width letters are the same to whoever searches, as are capital and small ones.
QString folded(const QString& text)
{
    return text.normalized(QString::NormalizationForm_KC).toCaseFolded().trimmed();
}

Value searchTeams(Request& request)
{
    const QString word = folded(request.args["word"].text());
    Value found = Value::list();
    for (const Value& club : request.read("cast/clubs")) {
        if (folded(club["name"].text()).contains(word))
            found.append(club);
    }
    return found;
}

const Command searchTeamsCommand("DOZID.readTeamSearch", {"word"}, searchTeams, Command::Session::None);

} // namespace
