// The card, dice and gift squares: a tap plays a short movie, which reveals the win in its `box`.
#include "base/Lot.h"
#include "classes/common/library/DataPicture.h"
#include "classes/practice/sugoroku/Roulette.h"
#include "classes/practice/sugoroku/SquareLots.h"
#include "classes/practice/sugoroku/TapEvent.h"
#include "info/PracticeConfig.h"
#include "runtime/Tween.h"
#include "sound/SocialSound.h"

namespace {

constexpr QSizeF cardSize{240, 320};
constexpr QSizeF giftSize{160, 160};
constexpr double treasureSide = 48;

class WinMovie : public TapEvent {
protected:
    WinMovie(int frame, const char* sound) : TapEvent(Event::Tap)
    {
        _movie->stop();
        _movie->atFrame(frame, {this, [=] { SocialSound::instance().onPlaySe(sound); }});
    }

    void playMovie(Seconds getTime, Seconds endTime, int rolls = 0)
    {
        _movie->play();
        after(getTime, {this, [this] { _getBox->addChild(create("PracticeGet")); }});
        after(endTime, {this, [=, this] { leave(rolls); }});
    }

    Part<> _movie{this, "movie"};
    Part<> _box{this, "movie.box"};

private:
    Part<> _getBox{this, "getBox"};
};

class PracticeCardMovie : public WinMovie {
public:
    PracticeCardMovie() : WinMovie(71, "pon") {}

private:
    void onTap() override
    {
        const Value card = drawItem(info()["card"]);
        if (card.isNothing())
            return leave();
        addToTally(PracticeConfig::instance().plusCard, card["bid"]);
        showDataPicture(_box, card["filename"].text(), cardSize, {this, [this] { playMovie(2.5s, 3.5s); }});
    }
};

class PracticeDiceMovie : public WinMovie {
public:
    PracticeDiceMovie() : WinMovie(2, "dice2") {}

private:
    void onTap() override
    {
        const int face = drawLot(Roulette::faces);
        _box->addChild(create(QString("PracticeDiceUp0%1").arg(face)));
        playMovie(0.7s, 2.2s, face + 1);
    }
};

class PracticeGiftMovie : public WinMovie {
public:
    PracticeGiftMovie() : WinMovie(12, "pon") {}

private:
    void onTap() override
    {
        const Value gift = drawGift(info()["gift"]);
        if (gift.isNothing())
            return leave();
        addToTally(PracticeConfig::instance().plusGift, gift["bid"]);
        _box->addChild(_picture);
        showDataPicture(_picture, gift["filename"].text(), giftSize, {this, &PracticeGiftMovie::onCompleteLoad});
    }

    void onCompleteLoad()
    {
        playMovie(0.7s, 2.3s);
        after(1.5s, {this, &PracticeGiftMovie::storeGift});
    }

    // The picture flies into the treasure box, and stays there for the result screen.
    void storeGift()
    {
        PracticeConfig& practice = PracticeConfig::instance();
        practice.getItemLoaderAry.push_back(_picture);
        Container* const slot = practice.treasureBoxBox[size_t(practice.treasureCount)];
        practice.treasureCount = (practice.treasureCount + 1) % int(practice.treasureBoxBox.size());

        const QPointF from = slot->fromStage(_picture->toStage({}));
        slot->removeChildren();
        slot->addChild(_picture);
        _picture->setPosition(from.x(), from.y());
        const double side = std::max({_picture->width(), _picture->height(), treasureSide});
        _picture->setScale(_box->scaleX());
        tween(_picture, 0.5s, {.x = 0, .y = 0, .scale = treasureSide / side});
    }

    const Ref<Clip> _picture = make<Clip>();
};

const SymbolClass<PracticeCardMovie> cardSymbol("PracticeCardMovie");
const SymbolClass<PracticeDiceMovie> diceSymbol("PracticeDiceMovie");
const SymbolClass<PracticeGiftMovie> giftSymbol("PracticeGiftMovie");

} // namespace
