#include "classes/common/tactics/Positioning.h"

#include "chara/AvatarMini.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/tactics/PositionRange.h"
#include "qn/util/LoadChain.h"

static const SymbolClass<Positioning> symbol("Positioning");

namespace {

// Scale the server's pitch to the one on the screen.
constexpr double sx = 882.0 / 660;
constexpr double sy = 579.0 / 720;

constexpr QSizeF iconSize(42, 26);
constexpr double avatarScale = 0.32;
constexpr QMarginsF figureReach(68, 42, 68, 66); // from a player's point to just beyond the figure and the name

enum BoxFrame { Others = 1, Own, Movable, MovableDefault };
enum MsgFrame { HowToMove = 1, NobodyMoves };

bool isOwn(const Value& entry, const Value& reply, const PositioningMode& mode)
{
    if (mode.ownsDefaultPlayers && entry["is_npc"].integer() == 1)
        return true;
    if (mode.owner == PositioningMode::Account)
        return !reply["my_uid"].isNothing() && entry["uid"].text() == reply["my_uid"].text();
    return reply["my_iid"].isNumeric() && entry["iid"].integer() == reply["my_iid"].integer();
}

QRectF squareAround(const Value& point, double side)
{
    return {point[0].number() * sx - side / 2, point[1].number() * sy - side / 2, side, side};
}

} // namespace

void Positioning::init(const PositioningMode& mode, Handler<> onReady, Handler<> onClose)
{
    _mode = mode;
    _onReady = std::move(onReady);
    _msg->setVisible(mode.decidable);
    _msg->gotoAndStop(NobodyMoves);
    _decideBtn->setVisible(mode.decidable);
    _decideBtn->onExecute({this, &Positioning::onTapDecideBtn});
    _closeBtn->onExecute(std::move(onClose));
    call(mode.readCommand, mode.readArgs, {this, &Positioning::onSuccessRead});
}

void Positioning::onSuccessRead(const Value& reply)
{
    for (const Value& entry : reply["stamem"])
        addMember(entry, reply);
    const auto lastOwn = std::find_if(_members.rbegin(), _members.rend(), std::mem_fn(&Member::own));
    if (_mode.movable && lastOwn != _members.rend())
        _box->addChild(lastOwn->box);
    loadInTurn(int(_members.size()), {this, &Positioning::loadAvatar}, {.pause = untilNextFrame});
    _onReady();
}

void Positioning::addMember(const Value& entry, const Value& reply)
{
    const int slot = int(entry["num"].integer());
    const Value& slotPosition = reply["default_positions"][slot];
    const Ref<Clip> box = create("PositionPlayerBox");
    box->part<TextField>("nameTxt").setText(entry["name"]);
    showLibraryPicture(&box->part("box"), "Position" + slotPosition.text(), iconSize);
    box->setPosition(entry["posx"].number() * sx, entry["posy"].number() * sy);
    box->setTouchable(false);
    _box->addChild(box);

    _members.push_back({entry, box, isOwn(entry, reply, _mode)});
    if (_mode.movable && _members.back().own)
        letMove(_members.back(),
            squareAround(reply["default_coords"][slot], positionRangeSide(entry, slotPosition.integer())));
}

// Lets the user drag a member within the square. Gold marks the user's own players, but not default players.
void Positioning::letMove(const Member& member, const QRectF& square)
{
    Clip* const box = member.box.get();
    const bool movable = square.width() > misplacedSide;
    if (member.entry["is_npc"].integer() == 1) {
        box->gotoAndStop(movable ? MovableDefault : Others);
    } else {
        box->gotoAndStop(movable ? Movable : Own);
        box->part<TextField>("nameTxt").setColor(Qt::yellow);
    }
    box->setTouchable(true);
    box->on(Event::Press, {this, [=] { box->startDrag(square); }});
    if (movable)
        _msg->gotoAndStop(HowToMove);

    // The figure would hide most of a frame as small as the square, so the frame surrounds the whole figure.
    const QRectF frame = movable ? square.marginsAdded(figureReach) : square;
    const Ref<Clip> range = create("PositionRange");
    range->setPosition(frame.x(), frame.y());
    range->setWidth(frame.width());
    range->setHeight(frame.height());
    _rangeBox->addChild(range);
}

void Positioning::loadAvatar(int i, const Handler<>& next)
{
    const Member& member = _members[size_t(i)];
    const Ref<AvatarMini> avatar = make<AvatarMini>();
    avatar->setScale(avatarScale);
    member.box->part("charaBox").addChild(avatar);
    avatar->init({this, next}, member.entry);
}

void Positioning::onTapDecideBtn()
{
    Value stamems = Value::list(); // sparse: each own entry is at its index among all members
    Value last;
    for (size_t i = 0; i < _members.size(); ++i) {
        const auto& [entry, box, own] = _members[i];
        if (own) {
            last = {{"iid", entry["iid"]}, {"posx", box->x() / sx}, {"posy", box->y() / sy}};
            stamems.edit(int(i)) = last;
        }
    }

    Value args = _mode.writeArgs;
    if (_mode.form == PositioningMode::Stamems) {
        args.set("stamems", stamems);
    } else {
        args.set("posx", last["posx"]);
        args.set("posy", last["posy"]);
    }
    callKeeping(_mode.writeCommand, args, {this, [] { tell("ポジショニングを変更しました。"); }});
}
