#include "classes/practice/top/PracticeQuiz.h"

#include "base/Lot.h"
#include "platform/Settings.h"
#include "social/SocialInfo.h"

static const SymbolClass<PracticeQuiz> symbol("PracticeQuiz");

namespace {

constexpr int answerCount = 3;
constexpr int orders[][answerCount] = {{1, 2, 3}, {1, 3, 2}, {2, 1, 3}, {2, 3, 1}, {3, 1, 2}, {3, 2, 1}};

// Empty if the field can't be deciphered.
QString decipher(const Value& field)
{
    const QString text = SocialInfo::instance().decrypt(field.text()).value_or(QString());
    const QString& separator = Settings::instance().quizSeparator;
    return separator.isEmpty() ? text : text.left(text.indexOf(separator));
}

double drawColorOffset()
{
    return int(drawLot(100) - 49.5) / 255.0;
}

} // namespace

void PracticeQuiz::init(const Value& quizData, Handler<> onClose)
{
    const auto& order = orders[drawLot(std::size(orders))];
    QStringList answers;
    for (int place = 0; place < answerCount; ++place) {
        const QChar letter('A' + place);
        const int answer = order[place];
        const QString text = decipher(quizData[QString("item%1").arg(answer)]);
        answers += letter + (":" + text);
        _answerBtns[place]->txt->setText(text);
        _answerBtns[place]->onExecute({this, [=, this] { confirm(letter, answer); }});
    }
    varyLook();
    _chara->onSpeak(decipher(quizData["question"]) + "\n" + answers.join("  ") + " ");
    _rewardTxt->setText(decipher(quizData["reward"]));

    _verdict->setVisible(false);
    for (ButtonMotion* button : {&*_okBtn, &*_closeBtn}) {
        button->setVisible(false);
        button->onExecute(onClose);
    }
}

// Varies the background at random, so that no two quizzes look quite alike.
void PracticeQuiz::varyLook()
{
    _back1->setScale((70 + drawLot(20)) / 100.0);
    _back2->setX(-950 + drawLot(200));
    _back2->setY(-400 + drawLot(200));
    _back1->setColorChange({.addRed = drawColorOffset(), .addGreen = drawColorOffset(), .addBlue = drawColorOffset()});
}

void PracticeQuiz::confirm(QChar letter, int answer)
{
    ask(QString("「%1」でよろしいですか？").arg(letter), {this, [=, this] { send(answer); }});
}

void PracticeQuiz::send(int answer)
{
    callLoading("writePracticePresent", {{"answer", answer}}, {this, &PracticeQuiz::onSuccessAnswer},
        {this, [this] { _closeBtn->setVisible(true); }});
}

void PracticeQuiz::onSuccessAnswer(const Value& reply)
{
    for (const Ref<ButtonMotion>& button : _answerBtns)
        button->setVisible(false);
    _closeBtn->setVisible(false);
    _reward->setVisible(false);
    _okBtn->setVisible(true);

    const bool right = reply["result"].integer() == 1;
    _verdict->setVisible(true);
    _verdict->gotoAndStop(right ? 1 : 2);
    if (right)
        _chara->onSpeak("正解です！\n「" + _rewardTxt->text() + "」がプレゼントされました。", ChatterCharacter::Glad);
    else
        _chara->onSpeak("残念。不正解です。", ChatterCharacter::Sorry);
}
