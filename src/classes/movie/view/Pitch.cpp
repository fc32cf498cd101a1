#include "classes/movie/view/Pitch.h"

#include "classes/movie/model/MovieTranslator.h"
#include "runtime/Library.h"

#include <algorithm>
#include <cmath>

static const SymbolClass<Pitch> symbol("FieldPitch");

constexpr QPointF cameraOffset(-200, -100);
// In both views the near touchline stays above the commentator's line and the ball holder.
constexpr QPointF farthestCamera(20 - Config::SCREEN_WIDTH, -616);
constexpr QSizeF wholeFieldScale(0.38, 0.325);
constexpr double wholeFieldFigureScale = 0.56; // larger than the field's scale
constexpr QPointF usualView
    = QPointF(Config::SCREEN_WIDTH, Config::SCREEN_HEIGHT) / MovieTranslator::correctedScreenScale;
constexpr double rightEnd = 1050; // from where the right goal comes into view
constexpr double ballTurn = 7;    // degrees for a unit that it rolls

void Pitch::init(double scale, Picture* ground)
{
    _scale = scale;
    _ground->init(scale, ground);
    _ballShadow = create("BallShadow_mc");
    _ball = create("Ball_mc");
    _ballPattern = &_ball->part("pattern");
    addObject(_ballShadow);
    addObject(_ball);
}

void Pitch::addTeam(int team, const SharedKit& players, const SharedKit& keeper)
{
    for (int slot = 0; slot < Config::PLAYER_NUM; ++slot) {
        const Ref<Player> player = _players.emplace_back(create<Player>());
        player->init(team, slot, slot == 0 ? keeper : players);
        addObject(player);
    }
    scaleObjects();
}

void Pitch::updatePlay(const PlayInfo& play)
{
    _camera = play.camera;
    placeCamera();
    placeBall(play);
    for (const Ref<Player>& player : _players)
        player->updatePosition(play);
    const Player* const users = usersPlayer();
    for (const Ref<Player>& player : _players)
        player->makeWayFor(users);
    sortFieldObject(users);
}

void Pitch::markHolder(qint64 iid)
{
    for (const Ref<Player>& player : _players)
        player->setOnBall(player->iid() == iid);
}

void Pitch::pause()
{
    for (const Ref<Player>& player : _players) {
        if (Clip* const clip = player->shownClip())
            clip->stop();
    }
}

void Pitch::bulgeNet()
{
    const Ref<Clip> net = create("NetBulge");
    net->setPosition(_ball->x(), _ball->y());
    net->setScaleX(isBallAtRightEnd() ? -_ball->scaleX() : _ball->scaleX());
    net->setScaleY(_ball->scaleY());
    _ground->addChild(net);
}

void Pitch::setZoom(double zoom)
{
    _zoom = zoom;
    scaleNames();
    placeCamera();
}

bool Pitch::fixMode()
{
    _wholeField = !_wholeField;
    scaleNames();
    scaleObjects();
    placeCamera();
    return _wholeField;
}

bool Pitch::isBallAtRightEnd() const
{
    return _ball->x() > rightEnd;
}

Player* Pitch::find(qint64 iid) const
{
    const auto found = std::ranges::find(_players, iid, &Player::iid);
    return found == _players.end() ? nullptr : found->get();
}

void Pitch::addObject(Clip* object)
{
    addChild(object);
    _objects.push_back(object);
}

// Figures and ball are drawn in stage units, so that their pictures are shown pixel for pixel.
void Pitch::scaleObjects()
{
    for (Clip* const object : _objects) {
        object->setScaleX((_wholeField ? wholeFieldFigureScale / wholeFieldScale.width() : 1) / _scale);
        object->setScaleY((_wholeField ? wholeFieldFigureScale / wholeFieldScale.height() : 1) / _scale);
    }
}

void Pitch::scaleNames()
{
    for (const Ref<Player>& player : _players)
        player->setSize(_wholeField ? wholeFieldFigureScale : _zoom);
}

void Pitch::placeCamera()
{
    setScaleX(_wholeField ? wholeFieldScale.width() / _zoom : 1);
    setScaleY(_wholeField ? wholeFieldScale.height() / _zoom : 1);
    const QPointF wider = usualView / _zoom - usualView;
    const QPointF place = _wholeField ? QPointF() : _camera + cameraOffset + wider / 2;
    const QPointF farthest = farthestCamera + wider;
    setPosition(std::min(std::max(place.x(), farthest.x()), 0.0), std::min(std::max(place.y(), farthest.y()), 0.0));
}

void Pitch::placeBall(const PlayInfo& play)
{
    const QPointF step = play.ball - QPointF(_ballShadow->x(), _ballShadow->y());
    const double rolled = std::copysign(std::hypot(step.x(), step.y()), step.x());
    _ballPattern->setRotation(std::fmod(_ballPattern->rotation() + rolled * ballTurn, 360));
    _ballShadow->setPosition(play.ball.x(), play.ball.y());
    _ball->setPosition(play.ball.x(), play.ball.y() + play.ballHeight);
}

const Player* Pitch::usersPlayer() const
{
    const auto found = std::ranges::find_if(_players, [](const Ref<Player>& player) { return player->isUsers(); });
    return found == _players.end() ? nullptr : found->get();
}

// Draws nearer objects in front. A ball on the ground has the same y as its shadow, and is drawn over it. In the view
// of the whole field, where figures are small, the user's player is in front of all others.
void Pitch::sortFieldObject(const Player* users)
{
    const auto nearness = [this, users](const Clip* object) {
        return std::tuple(_wholeField && object == users, object->y(), object == _ball.get());
    };
    std::ranges::stable_sort(_objects, {}, nearness);
    for (int depth = 1; Clip* const object : _objects) {
        if (childAt(depth) != object)
            addChildAt(object, depth);
        ++depth;
    }
}
