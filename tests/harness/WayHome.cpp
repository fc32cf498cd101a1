#include "tests/harness/WayHome.h"

#include "runtime/TextField.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "tests/harness/Sight.h"

#include <QRegularExpression>

#include <algorithm>

namespace {

constexpr int mostMoves = 150;
constexpr int toldMoves = 10;
constexpr Seconds growingPatience = 0.1s; // added before each move: a match, for instance, may take minutes to end

// Controls with low numbers are tried first. Before the game has begun, the way home leads forward.
struct Reluctance {
    QRegularExpression names;
    int inGame;
    int beforeGame;
};

int reluctanceFor(const DisplayObject& control)
{
    constexpr int toFillIn = 2;
    constexpr int ordinary = 12;
    constexpr auto anyCase = QRegularExpression::CaseInsensitiveOption;
    static const Reluctance table[] = {
        {QRegularExpression("^button1$|^ok|skip", anyCase), 1, 1},
        {QRegularExpression("^groundBtn$"), 1, 1},
        {QRegularExpression("close|return|back|cancel|exit|^button2$|^(no|end)Btn", anyCase), 2, 16},
        {QRegularExpression("next|start|decide|yes|retry|regist|^titleMc$", anyCase), 5, 3},
        {QRegularExpression("^rightBtn$"), 12, 4},
        {QRegularExpression("^btn$"), ordinary, toFillIn}, // a new user must choose a club
        {QRegularExpression("left|prev|delete|buy|payment|^(up|down)Btn$", anyCase), 40, 40},
    };
    if (const TextField* const field = dynamic_cast<const TextField*>(&control); field && field->input())
        return field->text().isEmpty() ? toFillIn : ordinary;
    for (const Reluctance& row : table) {
        if (row.names.match(control.name()).hasMatch())
            return SocialInfo::instance().menu->onDisplay() ? row.inGame : row.beforeGame;
    }
    return ordinary;
}

// Whether the user's own ground is shown, with nothing open that keeps them from the menu.
bool isHome(const Game& game)
{
    SocialInfo& info = SocialInfo::instance();
    return info.scenes().currentScene() == "ground" && info.ctid() == 0 && info.scenes().currentStageScene().isEmpty()
        && !info.loadingFlag() && game.runtime.overlay->childCount() == 0 && !game.reaches("SoccerMenu.returnBtn")
        && game.reaches("SoccerMenu.cityBtn");
}

void fillIn(TextField& field)
{
    field.type({}); // the screen may have refused the old text
    for (const char* text : {"ためし", "test1234", "1"}) {
        if (field.text().isEmpty()) // the field refuses such characters
            field.type(text);
    }
    Runtime::instance().closeKeyboard(nullptr);
}

// Taps the control with the least cost. Returns its path, or nothing if none can be reached.
QString tryBestControl(Game& game, QHash<QString, int>& tries)
{
    struct Choice {
        Ref<DisplayObject> control;
        QString path;
        int cost = 0;
    };
    std::vector<Choice> choices;
    QString screen; // tries count for each screen: many share the menu's buttons
    for (const Ref<DisplayObject>& control : controlsOf(game)) {
        choices.push_back({control, control->parent() ? pathTo(*control) : "the stage"});
        screen += choices.back().path + ' ';
    }
    for (Choice& choice : choices)
        choice.cost = reluctanceFor(*choice.control) * (1 + tries.value(screen + choice.path));
    std::ranges::stable_sort(choices, {}, &Choice::cost);
    for (const Choice& choice : choices) {
        const std::optional<QPointF> point = game.reachablePoint(*choice.control);
        if (!point)
            continue;
        ++tries[screen + choice.path];
        game.tapAt(*point);
        if (TextField* const field = dynamic_cast<TextField*>(choice.control.get()); field && field->input())
            fillIn(*field);
        return choice.path;
    }
    return {};
}

} // namespace

void tapHome(Game& game)
{
    QHash<QString, int> tries;
    QStringList taps;
    for (int move = 0; move < mostMoves; ++move) {
        game.settle();
        if (isHome(game))
            return;
        game.wait(growingPatience * move);
        if (const QString tapped = isHome(game) ? QString() : tryBestControl(game, tries); !tapped.isEmpty())
            taps.append(tapped);
    }
    const QString last = taps.mid(std::max<qsizetype>(0, taps.size() - toldMoves)).join(" > ");
    throw std::runtime_error(QString("tapping does not lead home%1; %2")
                                 .arg(SocialInfo::instance().loadingFlag() ? ", the loading indicator stays" : "",
                                     taps.isEmpty() ? "nothing can be tapped" : "the last taps: " + last)
                                 .toStdString());
}

void leaveHome(Game& game)
{
    game.tap("SoccerMenu.cityBtn");
    if (!game.waitFor([] { return SocialInfo::instance().scenes().currentScene() != "ground"; }, 5s))
        throw std::runtime_error("at home again, the menu does nothing");
}
