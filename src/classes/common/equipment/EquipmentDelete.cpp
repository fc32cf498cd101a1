#include "classes/common/equipment/EquipmentDelete.h"

#include "social/AlertBox.h"

static const SymbolClass<EquipmentDelete> symbol("EquipmentDelete");

constexpr int highestRarityDeletedTogether = 4;

void EquipmentDelete::init(Setup setup)
{
    _setup = std::move(setup);
    _faceMc->show(_setup.item);
    if (_pointTxt)
        _pointTxt->setText(_setup.item["skill_point"]);

    const bool offersAll = rare() >= 1 && rare() <= highestRarityDeletedTogether;
    _allDeleteBtn->setVisible(offersAll);
    if (offersAll)
        _allDeleteBtn->gotoAndStop(int(rare()));

    _deleteBtn->onExecute({this, &EquipmentDelete::onTapDeleteBtn});
    _allDeleteBtn->onExecute({this, &EquipmentDelete::onTapAllDeleteBtn});
    _returnBtn->onExecute(_setup.onReturn);
}

void EquipmentDelete::onTapDeleteBtn()
{
    askForGood(_setup.deletion->question, {this, &EquipmentDelete::deleteOne});
}

void EquipmentDelete::onTapAllDeleteBtn()
{
    const QString question = QString(_setup.deletion->questionForAll).arg(rare());
    askForGood(question, {this, &EquipmentDelete::deleteAll});
}

void EquipmentDelete::deleteOne()
{
    callLoading(_setup.deletion->command, {{"nid", _setup.item["nid"]}}, {this, &EquipmentDelete::onSuccessDelete});
}

void EquipmentDelete::deleteAll()
{
    callLoading(_setup.deletion->commandForAll, {{"rare", rare()}}, {this, &EquipmentDelete::onSuccessDeleteAll});
}
