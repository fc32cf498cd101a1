#include "classes/ground/secretary/SecretaryPage.h"

#include "social/SocialInfo.h"

void SecretaryPage::init(ChatterCharacter* secretary, Handler<> onReady, Handler<> onReturn)
{
    _secretary = secretary;
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    call(_readCommand, {}, {this, &SecretaryPage::onSuccessRead});
}

void SecretaryPage::readAgain()
{
    callLoading(_readCommand, Value::record(), {this, &SecretaryPage::onSuccessRead});
}

void SecretaryPage::onSuccessRead(const Value& reply)
{
    _reply = reply;
    std::exchange(_onReady, {})();
    for (const char* const name : {"countTxt", "top.countTxt"}) {
        if (const Ref<TextField> countTxt = find<TextField>(name))
            countTxt->setText(QString("%1枚").arg(reply["ticket_count"].integer()));
    }
    build();
}

void SecretaryPage::showLevel(Level level, const QString& line, Handler<> onReturn)
{
    constexpr const char* names[] = {"top", "list", "detail"};
    for (const Level other : {Top, List, Detail}) {
        if (const Ref<Clip> view = find(names[other]))
            view->setVisible(other == level);
    }
    ButtonMotion::dropPendingActions();
    SocialInfo::instance().onReturn = std::move(onReturn);
    _secretary->onSpeak(line);
}

void SecretaryPage::change(const QString& command, const Value& args, const QString& news, Handler<> onChanged)
{
    _onChanged = std::move(onChanged);
    callLoading(command, args, {this, [=, this] { tell(news, {this, &SecretaryPage::finish}); }});
}

void SecretaryPage::finish()
{
    SocialInfo::instance().addAdInterstitial();
    _onChanged();
    _onReturn();
}
