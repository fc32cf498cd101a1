// The commands of the practice hub: paying for more practices, the book of card players, and the quiz of the day.
#include "base/Crypt.h"
#include "platform/Settings.h"
#include "server/writes/Presents.h"

#include <algorithm>

namespace {

void pay(Request& request)
{
    const qint64 money = request.args["money"].integer();
    if (money <= 0)
        throw Refusal{"金額が正しくありません。"};
    request.pay(money);
}

Value readBook(Request& request)
{
    const Value owned = request.read("world/card_players/owned");
    Value book = Value::list();
    for (Value player : request.read("cast/card_players")) {
        player.set("uid", std::ranges::count(owned, player["bid"]) ? request.read("world/players/main/uid") : Value());
        book.append(player);
    }
    return {{"user_cards", book}};
}

// The salt after the separator makes the same text look different every day.
QString encipher(const Value& text, const QString& salt)
{
    const Settings& settings = Settings::instance();
    return Crypt(settings.cryptKey).encrypt(text.text() + settings.quizSeparator + salt).value_or(QString());
}

// No quiz has QN$ as its present: the hub would go on showing the old balance.
void offerQuiz(Request& request)
{
    const QString today = steadyTime().date().toString(Qt::ISODate);
    if (!request.read("world/quiz/daily").truth() || isTaken(request.read("world/quiz/last_day")))
        return;
    const Value quizzes = request.read("presents/quizzes");
    const Value& quiz = quizzes[int(request.read("world/quiz/answered").integer() % quizzes.size())];
    Value offer{{"reward", encipher(quiz["present"]["name"], today)}};
    for (const char* field : {"question", "item1", "item2", "item3"})
        offer.set(field, encipher(quiz[field], today));
    request.set("world/quiz/last_day", today);
    request.set("world/quiz/open", quiz);
    request.set("world/quiz/present_info", offer);
}

Value answerQuiz(Request& request)
{
    const Value quiz = request.read("world/quiz/open");
    if (!quiz.contains("answer"))
        throw Refusal{"このクイズは回答済みです。"};
    request.set("world/quiz/open", Value::record());
    request.set("world/quiz/present_info", {{"question", ""}});
    request.add("world/quiz/answered", 1);
    const bool right = request.args["answer"].integer() == quiz["answer"].integer();
    if (right)
        give(request, quiz["present"]);
    return {{"result", right ? 1 : 0}};
}

const Command commands[] = {
    {"DOZID.readPracticeInfo", {}, offerQuiz},
    {"DOZID.readUserCardPlayerInfo", {}, readBook},
    {"DOZID.writePay", {"money"}, pay},
    {"DOZID.writePracticePresent", {"answer"}, answerQuiz},
};

} // namespace
