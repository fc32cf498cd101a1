#include "classes/city/factory/CityFactoryResult.h"

#include "classes/city/GuruguruMain.h"
#include "classes/common/bonus/Bonuses.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "sound/SocialSound.h"

static const SymbolClass<CityFactoryResult> symbol("CityFactoryResult");

namespace {

enum KilnFrame { Start = 2, Finish = 53 };

constexpr int elementSlots = 3;
constexpr QSizeF pictureBox(170, 156);

} // namespace

void CityFactoryResult::init(const ResultCard& card, const Value& before, const Value& after, Handler<> completeMovie)
{
    _completeMovie = std::move(completeMovie);
    _card = create(card.symbol);
    _card->part<TextField>("nameTxt").setText(after["name"]);
    showDataPicture(_card->find("box"), after["filename"].text(), pictureBox);
    showElements(card, before["elements"], after["elements"]);

    _holder->addChild(_card);
    _kiln->atFrame(Finish, {this, &CityFactoryResult::onFinish});
    _kiln->gotoAndPlay(Start);
}

void CityFactoryResult::showElements(const ResultCard& card, const Value& before, const Value& after)
{
    for (int i = 0; i < elementSlots; ++i) {
        const Value& was = before[i][card.field];
        const Value& is = after[i][card.field];
        Clip& statusBox = _card->part(QString("status%1Box").arg(i));
        statusBox.setVisible(before[i].isRecord());
        showLibraryPicture(statusBox.find("iconBox"), elementBonus(before[i]).iconName());
        statusBox.part<TextField>("statusTxt").setText(card.prefix + was.text());
        if (Clip* const upBox = _card->find(QString("up%1Box").arg(i))) {
            upBox->setVisible(before[i].isRecord() && is.integer() > was.integer());
            upBox->part<TextField>("statusTxt").setText(card.prefix + is.text());
        }
    }
}

void CityFactoryResult::onFinish()
{
    SocialSound::instance().onPlaySe("button2");
    _card->part("gbox").addChild(create<GuruguruMain>());
    _completeMovie();
}
