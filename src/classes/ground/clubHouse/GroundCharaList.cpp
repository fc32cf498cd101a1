#include "classes/ground/clubHouse/GroundCharaList.h"

#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"

static const SymbolClass<GroundCharaList> symbol("GroundCharaList");

namespace {

constexpr int perRow = 5;
constexpr QPointF firstPlace(188, 350);
constexpr double memberPitch = 190;
constexpr TapLimit tapLimit{.x = 40};

// The member's best place in the rankings of players; 0 without any.
qint64 bestPlaceOf(const Value& member)
{
    qint64 best = 0;
    for (const char* ranking :
        {"ranking_goal", "ranking_assist", "ranking_best_dmf", "ranking_best_df", "ranking_best_gk"}) {
        const qint64 place = member[ranking].integer();
        if (place > 0 && (best == 0 || place < best))
            best = place;
    }
    return best;
}

void showMarks(const Clip& box, const Value& member)
{
    const qint64 place = bestPlaceOf(member);
    box.part("ranker").setVisible(place > 0);
    box.part<TextField>("ranker.txt").setText(QString("%1位").arg(place));

    const qint64 warnings = member["galaxy_warnings"].integer();
    box.part("warningYellow").setVisible(warnings == 1);
    box.part("warningRed").setVisible(warnings > 1);
}

} // namespace

void GroundCharaList::init(const Value& club, Handler<qint64> onTapMember)
{
    _onTapMember = std::move(onTapMember);
    _players = club["players"].packed();
    _myIid = club["my_iid"].integer();
    _captainIid = club["team"]["captain_iid"].integer();
}

void GroundCharaList::loadCurrentImage()
{
    unloadPreImage();
    _pager->init({.count = _players.size(),
        .perPage = perRow,
        .onMake = {this, &GroundCharaList::makeMember},
        .page = _pager->page(),
        .loads = {.onLoad = {this, &GroundCharaList::loadAvatar},
            .onUnload = {this, &GroundCharaList::unloadAvatar},
            .order = {.pause = untilNextFrame}}});
}

void GroundCharaList::unloadPreImage()
{
    _pager->remove();
    _leftBtn->setVisible(false);
    _rightBtn->setVisible(false);
    for (const auto& [i, avatar] : std::exchange(_avatars, {}))
        avatar->remove();
}

void GroundCharaList::changeAvatar(const Value& player)
{
    for (int i = 0; i < _players.size(); ++i) {
        if (_players[i]["iid"].integer() != _myIid)
            continue;
        for (const auto& [key, value] : player.entries())
            _players.edit(i).set(key, value);
    }
}

void GroundCharaList::makeMember(int i, Container* row)
{
    const Value& member = _players[i];
    const qint64 iid = member["iid"].integer();
    const Ref<ButtonMotion> box = create<ButtonMotion>("GroundCharacterBox");
    box->setPosition(firstPlace.x() + memberPitch * (i % perRow), firstPlace.y());
    box->part<TextField>("nameTxt").setText(member["name"]);
    showPosition(&box->part("posBox"), member["position"].integer());
    markOwn(*box, iid == _myIid);
    box->part("captainMark").setVisible(_captainIid != 0 && iid == _captainIid);
    showMarks(*box, member);
    box->onExecute({this, [=, this] { _onTapMember(iid); }}, tapLimit);

    _avatars[i] = make<Avatar>();
    box->part("charaBox").addChild(_avatars[i]);
    row->addChild(box);
}

void GroundCharaList::loadAvatar(int i, const Handler<>& next)
{
    _avatars.at(i)->init({this, next}, _players[i]);
}
