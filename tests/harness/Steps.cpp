#include "tests/harness/Steps.h"

#include "base/Crypt.h"
#include "base/Lot.h"
#include "platform/Settings.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "tests/harness/LateHalf.h"
#include "tests/harness/Road.h"

#include <algorithm>

namespace {

constexpr Seconds patience = 10s;     // for a part that is to be touched
constexpr Seconds longestWait = 600s; // for the step `until`: a match takes its time

// What follows the colon: "left=right".
struct Words {
    QString left;
    QString right;
};

[[noreturn]] void fail(const QString& fault)
{
    throw StepError(fault.toStdString());
}

double numberIn(const QString& text)
{
    bool isNumber = false;
    const double number = text.toDouble(&isNumber);
    if (!isNumber)
        fail('"' + text + "\" is no number");
    return number;
}

QPointF pointIn(const QString& text)
{
    return {numberIn(text.section(',', 0, 0)), numberIn(text.section(',', 1))};
}

void tap(Game& game, const Words& words)
{
    const QPointF place = placeOf(game, words.left);
    words.left.contains(',') ? game.tapAt(place) : game.tap(words.left);
}

void drag(Game& game, const Words& words)
{
    const QPointF way = pointIn(words.right);
    game.dragFrom(placeOf(game, words.left), way.x(), way.y());
}

void type(Game& game, const Words& words)
{
    placeOf(game, words.left);
    game.type(words.left, words.right);
}

void waitUntilShown(Game& game, const Words& words)
{
    if (!game.waitFor([&] { return game.shows(words.left); }, longestWait))
        fail("it never shows");
}

void beUser(Game& game, const Words& words)
{
    static const QHash<QString, Game::User> users{
        {"new", Game::User::New}, {"beginner", Game::User::Beginner}, {"known", Game::User::Known}};
    if (!users.contains(words.left))
        fail("a user is new, beginner or known");
    game.line->sparesWarmUp = false; // the road is about the start
    game.restartAs(users[words.left]);
}

void enterScene(Game&, const Words& words)
{
    if (!SocialInfo::instance().scenes().sceneAry.contains(words.left))
        fail("there is no such scene, or nobody has logged in");
    SocialInfo::instance().moveScene(words.left);
}

void openOverlay(Game&, const Words& words)
{
    SocialInfo& info = SocialInfo::instance();
    if (!info.scenes().sceneAry.contains(words.left))
        fail("there is no such scene, or nobody has logged in");
    info.addSceneOnStage(words.left);
}

std::map<QString, Opener::Open>& openers()
{
    static std::map<QString, Opener::Open> all;
    return all;
}

void openAlone(Game& game, const Words& words)
{
    if (!openers().contains(words.left))
        fail("there is no Opener of this name in tests/roads");
    openers()[words.left](game);
}

QString commandOf(const QString& name)
{
    return name.contains('.') || name == LocalServer::everyCommand ? name : "DOZID." + name;
}

// `place` is a command and the keys and indexes on the way to a value of its reply.
void changeReply(Game& game, const QString& place, const Line::Change& change)
{
    const QStringList keys = place.split('.');
    game.line->change(commandOf(keys.first()), [=, line = game.line.get()](Value& payload) {
        Value* value = &payload;
        for (const QString& key : keys.mid(1)) {
            bool isIndex = false;
            const int index = key.toInt(&isIndex);
            isIndex = isIndex && value->isList();
            if (isIndex ? index < 0 || index >= value->size() : !value->contains(key)) {
                line->lacks.append("the reply has no " + place);
                return;
            }
            value = isIndex ? &value->edit(index) : &value->edit(key);
        }
        change(*value);
    });
}

Value valueOf(QString text)
{
    static const QHash<QString, Value> words{
        {"null", {}}, {"true", true}, {"false", false}, {"[]", Value::list()}, {"{}", Value::record()}};
    if (const qint64 integer = text.toLongLong(); QString::number(integer) == text)
        return integer;
    return words.contains(text) ? words[text] : Value(text.replace("\\n", "\n"));
}

void setValue(Game& game, const Words& words)
{
    changeReply(game, words.left, [with = valueOf(words.right)](Value& value) { value = with; });
}

QString ofLength(const QString& text, int length)
{
    return text.isEmpty() ? text : text.repeated(length / text.size() + 1).left(length);
}

// Keeps an enciphered text enciphered.
Value lengthened(const QString& text, int length)
{
    const Crypt crypt(Settings::instance().cryptKey);
    const std::optional<QString> plain = crypt.decrypt(text);
    return plain ? crypt.encrypt(ofLength(plain->section(Settings::instance().quizSeparator, 0, 0), length)).value()
                 : ofLength(text, length);
}

void setLength(Game& game, const Words& words)
{
    changeReply(game, words.left, [length = int(numberIn(words.right)), line = game.line.get()](Value& list) {
        if (list.type() == Value::Type::Text) {
            line->lengthensTexts = true;
            list = lengthened(list.text(), length);
            return;
        }
        std::vector<Value> items;
        for (int i = 0; i < length && list.size() > 0; ++i)
            items.push_back(list[i % list.size()]);
        list = Value::list(std::move(items), list.entries());
    });
}

// Shows matches from this minute on, without the comments on earlier ones.
void watchFrom(Game& game, const Words& words)
{
    const int minute = int(numberIn(words.left));
    game.line->firstMinute = minute;
    changeReply(game, "readMoviePreInfo.msgs", [=](Value& comments) {
        std::vector<Value> later(comments.begin(), comments.end());
        std::erase_if(later, [=](const Value& one) { return one["frame"].integer() < minute * framesOfAMinute; });
        comments = Value::list(std::move(later));
    });
}

enum class Kind { Action, Waiting, Setting };

struct Verb {
    Kind kind;
    void (*take)(Game& game, const Words& words);
};

const Verb* verbOf(const QString& step)
{
    static const std::map<QString, Verb> verbs{
        {"login", {Kind::Action, [](Game& game, const Words&) { game.logIn(); }}},
        {"user", {Kind::Action, beUser}},
        {"tap", {Kind::Action, tap}},
        {"drag", {Kind::Action, drag}},
        {"type", {Kind::Action, type}},
        {"away", {Kind::Action, [](Game& game, const Words& words) { game.stayAway(Seconds(numberIn(words.left))); }}},
        {"scene", {Kind::Action, enterScene}},
        {"overlay", {Kind::Action, openOverlay}},
        {"open", {Kind::Action, openAlone}},
        {"wait", {Kind::Waiting, [](Game& game, const Words& words) { game.wait(Seconds(numberIn(words.left))); }}},
        {"until", {Kind::Waiting, waitUntilShown}},
        {"situation", {Kind::Setting, [](Game& game, const Words& words) { game.server.setSituation(words.left); }}},
        {"minute", {Kind::Setting, watchFrom}},
        {"lot", {Kind::Setting, [](Game&, const Words& words) { fixLots(int(numberIn(words.left))); }}},
        {"set", {Kind::Setting, setValue}},
        {"length", {Kind::Setting, setLength}},
        {"fail",
            {Kind::Setting,
                [](Game& game, const Words& words) { game.line->fail(commandOf(words.left), words.right); }}},
        {"recover", {Kind::Setting, [](Game& game, const Words&) { game.line->recover(); }}},
    };
    const auto found = verbs.find(step.section(':', 0, 0));
    return found == verbs.end() ? nullptr : &found->second;
}

bool isOfKind(const QString& step, Kind kind)
{
    const Verb* const verb = verbOf(step);
    return verb && verb->kind == kind;
}

void takeStep(Game& game, const QString& step)
{
    const Verb* const verb = verbOf(step);
    if (!verb)
        fail("there is no such step");
    const QString object = step.section(':', 1);
    verb->take(game, {object.section('=', 0, 0), object.section('=', 1)});
}

} // namespace

Opener::Opener(const char* name, Open open)
{
    openers()[name] = open;
}

QPointF placeOf(Game& game, const QString& target)
{
    if (target.contains(','))
        return pointIn(target);
    game.waitFor([&] { return game.reaches(target); }, patience);
    return game.pointOn(target);
}

void takeSteps(Game& game, const QStringList& steps)
{
    const QStringList plain = spelledOut(steps);
    for (qsizetype i = 0; i < plain.size(); ++i) {
        const std::string place = QString("step %1 (%2): ").arg(i + 1).arg(plain[i]).toStdString();
        try {
            takeStep(game, plain[i]);
            if (isOfKind(plain[i], Kind::Action) && !isOfKind(plain.value(i + 1), Kind::Waiting))
                game.settle();
            if (!game.line->lacks.isEmpty())
                fail(std::exchange(game.line->lacks, {}).join("; "));
        } catch (const StepError& error) {
            throw StepError(place + error.what());
        } catch (const std::exception& error) {
            throw std::runtime_error(place + error.what());
        }
    }
}

qsizetype lastActionOf(const QStringList& steps)
{
    qsizetype last = steps.size() - 1;
    while (last > 0 && !isOfKind(steps[last], Kind::Action))
        --last;
    return last;
}
