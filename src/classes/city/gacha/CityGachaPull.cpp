#include "classes/city/gacha/CityGachaPull.h"

#include "classes/city/GuruguruMain.h"
#include "classes/common/library/QueuedPicture.h"
#include "runtime/Tween.h"

static const SymbolClass<CityGachaPull> symbol("CityGachaPull");

constexpr size_t places = 10;
constexpr int columns = 5;
constexpr QPointF firstPlace(-332, -122);
constexpr QSizeF placeStep(166, 224);
constexpr QSizeF imageSize(120, 150);
constexpr double nameGap = 20;
constexpr Seconds popTime = 0.3s;
constexpr Seconds popPause = 0.05s;

void CityGachaPull::init(GachaKind::Look look, const Value& prizes, Handler<> onReveal, Handler<> onClose)
{
    _onReveal = std::move(onReveal);
    _onClose = std::move(onClose);
    _display->setVisible(false);
    _txt->setText("");
    setTouchable(true, false);
    on(Event::Tap, {this, &CityGachaPull::onTap});

    const bool single = std::distance(prizes.begin(), prizes.end()) == 1;
    std::vector<PictureToLoad> pictures;
    for (const Value& prize : prizes) {
        if (pictures.size() < places)
            pictures.push_back(single ? addSingle(prize) : addOneOfMany(prize, int(pictures.size())));
    }
    loadInTurn(this, std::move(pictures), {.onCompleteAll = {this, &CityGachaPull::onAllLoaded}});
    _gachaMovie->start(look, {this, &CityGachaPull::endMovie});
}

PictureToLoad CityGachaPull::addSingle(const Value& prize)
{
    _txt->setText(prize["name"]);
    return queueDataPicture(
        _loaderBox, prize["filename"].text(), LoaderUtil::anySize, {this, &CityGachaPull::onSingleLoaded});
}

PictureToLoad CityGachaPull::addOneOfMany(const Value& prize, int place)
{
    const Ref<Clip> tile = create("CityGachaPrize");
    const int row = place / columns;
    tile->setPosition(
        firstPlace.x() + placeStep.width() * (place % columns), firstPlace.y() + placeStep.height() * row);
    tile->part<TextField>("nameTxt").setText(prize["name"]);
    tile->setScale(0);
    _loaderBox->addChild(tile);
    _tiles.push_back(tile);
    return queueDataPicture(tile->find("box"), prize["filename"].text(), imageSize);
}

void CityGachaPull::onSingleLoaded(LoaderUtil* picture)
{
    _txt->setY(picture->height() / 2 + nameGap);
}

void CityGachaPull::onAllLoaded()
{
    _complete = true;
    revealWhenDue();
}

void CityGachaPull::endMovie()
{
    _movieOver = true;
    revealWhenDue();
}

void CityGachaPull::revealWhenDue()
{
    if (!_movieOver || !_complete)
        return;
    _gachaMovie->removeFromParent();
    _display->setVisible(true);
    _display->gotoAndPlay(1);
    dealTiles();
    _guruguruBox->addChild(create<GuruguruMain>());
    _getBox->addChild(create("CityGachaGet"));
    _onReveal();
}

// Makes several prizes pop up one after another. A single one needs nothing: the drawing makes its box grow.
void CityGachaPull::dealTiles()
{
    if (!_tiles.empty())
        _loaderBox->setScale(1);
    for (size_t i = 0; i < _tiles.size(); ++i)
        tween(_tiles[i], popTime, {.scale = 1, .ease = Ease::BackOut, .delay = popPause * double(i)});
}

void CityGachaPull::onTap()
{
    if (!_display->visible())
        endMovie();
    else if (_display->currentFrame() == _display->frameCount()) // the last frame says that a tap leads back
        _onClose();
}
