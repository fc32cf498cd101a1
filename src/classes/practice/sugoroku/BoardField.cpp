#include "classes/practice/sugoroku/BoardField.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/practice/PracticeKinds.h"
#include "info/PracticeConfig.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<BoardField> symbol("BoardField");

namespace {

constexpr QPointF squareLowerLeft(-90, 54); // from the square's point
constexpr QPointF coachIconPlace(3, -62);   // clear of the names of the squares behind
constexpr double walkingSpeed = 15;
constexpr double hurriedSpeed = 28;
constexpr double viewSpeed = 120; // on its way back to the token
constexpr Seconds patience = 15s; // for pictures
constexpr Seconds betweenSteps = 0.03s;
constexpr Seconds friendDelay = 0.1s;
constexpr QRectF views(stageWidth - BoardField::size.width(), stageHeight - BoardField::size.height(),
    BoardField::size.width() - stageWidth, BoardField::size.height() - stageHeight);

BoardSquares onTheField(BoardSquares squares)
{
    for (BoardSquare& square : squares) {
        square.point = {std::clamp(square.point.x(), 0.0, BoardField::size.width()),
            std::clamp(square.point.y(), 0.0, BoardField::size.height())};
    }
    return squares;
}

} // namespace

void BoardField::init(const Value& reply, const BoardSquares& squares, Handler<> onLoaded)
{
    _posAry = onTheField(squares);
    _back = reply["back"];
    _onLoaded = std::move(onLoaded);
    setTouchable(false);

    PracticeConfig& practice = PracticeConfig::instance();
    if (practice.hasFriend())
        _friendToken = addToken(practice.friendData, int(_posAry.size()) - 1);
    _token = addToken(reply["player"], 0);
    practice.avatar = _token->avatar;
    setPosition(viewOfToken().x(), viewOfToken().y());

    on(Event::Frame, {this, &BoardField::onEnterframe});
    after(patience, {this, &BoardField::endWait});
    replaceSquares(_posAry);
}

Ref<BoardToken> BoardField::addToken(const Value& player, int place)
{
    const Ref<BoardToken> token = create<BoardToken>();
    addChild(token);
    token->init(player, place, _posAry[size_t(place)].point);
    return token;
}

void BoardField::replaceSquares(const BoardSquares& squares)
{
    if (_loadingSquares)
        _loadingSquares->stop();
    _posAry = squares;
    _gridBox->removeChildren();
    std::vector<PictureToLoad> pictures;
    for (const BoardSquare& square : _posAry)
        pictures.push_back(addSquare(square));
    _loadingSquares = loadInTurn(this, std::move(pictures), {.onCompleteAll = {this, &BoardField::loadBackGrounds}});
}

// Adds a square in front of those that are higher on the field.
PictureToLoad BoardField::addSquare(const BoardSquare& square)
{
    const Ref<Container> grid = make<Container>();
    grid->setPosition(square.point.x(), square.point.y());
    int index = 0;
    while (index < _gridBox->childCount() && _gridBox->childAt(index)->y() <= grid->y())
        ++index;
    _gridBox->addChildAt(grid, index);

    const Ref<LoaderUtil> picture = make<LoaderUtil>();
    grid->addChild(picture);
    if (isStatusKind(square.upKind)) {
        const Ref<Container> icon = make<Container>();
        showLibraryPicture(icon, "stat_" + square.upKind);
        const Ref<Picture> still = Picture::of(*icon);
        still->setPosition(still->x() + coachIconPlace.x(), still->y() + coachIconPlace.y());
        grid->addChild(still);
    }
    return {picture, SocialInfo::instance().dataUrl(), square.f1, {this, &BoardField::onCompleteSquare}};
}

void BoardField::onCompleteSquare(LoaderUtil* picture)
{
    picture->setPosition(squareLowerLeft.x(), squareLowerLeft.y() - picture->height());
    fitToDisplay(picture);
}

void BoardField::loadBackGrounds()
{
    if (_boxBack->childCount() == 0)
        loadInTurn(2, {this, &BoardField::loadBackGround}, {.onCompleteAll = {this, &BoardField::endWait}});
}

void BoardField::loadBackGround(int layer, const Handler<>& next)
{
    const QString path = _back[layer == 0 ? "back" : "front"].text();
    Clip* const holder = layer == 0 ? _boxBack : _boxFront;
    const QString baseUrl = SocialInfo::instance().dataUrl();
    if (path.contains("svg")) {
        const Ref<ModuleLoaderUtil> module = _modules.emplace_back(make<ModuleLoaderUtil>());
        holder->addChild(module);
        return module->loadurl(baseUrl, path, next);
    }
    const Ref<LoaderUtil> picture = make<LoaderUtil>();
    holder->addChild(picture);
    loadInTurn(this, {{picture, baseUrl, path, {this, &BoardField::fitToDisplay}}}, {.onCompleteAll = next});
}

// Scales a picture to the display's pixels, so that it need only be copied: a move paints the whole stage in every
// frame.
void BoardField::fitToDisplay(Picture* picture)
{
    const double scale = Runtime::instance().displayScale;
    QImage& fitted = _fitted[picture->image().cacheKey()];
    if (fitted.isNull()) {
        const QSize pixels = (picture->bounds().size() * scale).toSize();
        fitted = picture->image().scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    }
    picture->setImage(fitted, scale);
}

void BoardField::pauseModules(bool paused)
{
    for (const Ref<ModuleLoaderUtil>& module : _modules)
        module->setPaused(paused);
}

void BoardField::showLand(bool visible)
{
    for (Clip* const layer : {&*_boxBack, &*_gridBox, &*_boxFront})
        layer->setVisible(visible);
}

void BoardField::move(int steps, Handler<> onPassStart, Handler<> onStop)
{
    _moveRest = steps;
    _sp = walkingSpeed;
    _onPassStart = std::move(onPassStart);
    _onStop = std::move(onStop);
    onStepAhead();
    if (_friendToken && std::exchange(_friendRest, _friendRest + steps) == 0)
        after(friendDelay, {this, &BoardField::onStepAhead2});
}

void BoardField::onSpeedUp()
{
    if (_moveRest > 0)
        _sp = hurriedSpeed;
}

void BoardField::onEnterframe()
{
    if (_token->advance(_sp))
        onCompleteStepAhead();
    if (_friendToken && _friendToken->advance(_sp))
        onCompleteStepAhead2();
    const QPointF way = viewOfToken() - QPointF(x(), y());
    if (_chase && !way.isNull())
        setPosition(x() + std::clamp(way.x(), -viewSpeed, viewSpeed), y() + std::clamp(way.y(), -viewSpeed, viewSpeed));
}

void BoardField::hopOn(BoardToken& token)
{
    const int next = (token.place() + 1) % int(_posAry.size());
    token.hopTo(next, _posAry[size_t(next)].point);
}

void BoardField::onStepAhead()
{
    ++PracticeConfig::instance().stepCount;
    hopOn(*_token);
}

void BoardField::onCompleteStepAhead()
{
    SocialSound::instance().onPlaySe("step");
    if (--_moveRest == 0)
        return _onStop();
    if (_token->place() == 0)
        _onPassStart();
    after(betweenSteps, {this, &BoardField::onStepAhead});
}

// The friend makes as many steps as the user, and so stays one square behind.
void BoardField::onCompleteStepAhead2()
{
    SocialSound::instance().onPlaySe("step");
    if (--_friendRest > 0)
        after(betweenSteps, {this, &BoardField::onStepAhead2});
}

QPointF BoardField::viewOfToken() const
{
    return {std::clamp(stageWidth / 2 - _token->x(), views.left(), views.right()),
        std::clamp(stageHeight / 2 - _token->y(), views.top(), views.bottom())};
}

void BoardField::onStartDrag()
{
    _chase = false;
    startDrag(views);
    Runtime::instance().stage->on(Event::Release, {this, &BoardField::onStopDrag});
}

void BoardField::onStopDrag()
{
    stopDrag();
    Runtime::instance().stage->off(Event::Release, {this, &BoardField::onStopDrag});
}
