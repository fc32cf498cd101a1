// The base of two flows: one adds an element to an ability, the other raises one. They begin with the list of the
// user's abilities, and end with a write, whose result comes out of the kiln.
#pragma once

#include "classes/city/factory/CityCharacterFactory.h"
#include "classes/city/factory/CityFactoryResult.h"
#include "classes/common/equipment/TilePager.h"
#include "classes/common/host/SubScreen.h"

class FactoryFlow : public Screen {
public:
    void init(CityCharacterFactory* girl, Handler<> onReady, Handler<> onReturn);

protected:
    FactoryFlow(const char* question, TapLimit tapLimit) : _question(question), _tapLimit(tapLimit) {}

    virtual void onPick(const Value& ability) = 0;

    const std::vector<Value>& abilities() const { return _tilesMc->items(); }
    void updateList(const Value& ability) { _tilesMc->update(ability); }
    void readAgain(); // updates the abilities in the list from the server
    qint64 rainbowCount() const { return _rainbowCount; }

    SubScreen::Options overList(); // the list keeps its page; the girl is silent until it is back
    void showResult(const ResultCard& card, const Value& before, const Value& after);

private:
    void onSuccessRead(const Value& reply);
    void updateAll(const Value& reply);
    void showQuestion() { _girl->say(_question); }
    void completeMovie();

    Part<> _select{this, "select"};
    Part<TilePager> _tilesMc{this, "select.tilesMc"};
    Part<ButtonMotion> _closeBtn{this, "select.closeBtn"};

    const char* const _question;
    const TapLimit _tapLimit;
    SubScreen _result{this};
    Ref<CityCharacterFactory> _girl;
    Handler<> _onReady;
    Handler<> _onReturn;
    qint64 _rainbowCount = 0;
};
