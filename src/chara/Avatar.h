// A player's figure from head to toe. It looks to the left, about 150 wide and 290 high, with its feet at (86, 290).
//
//     _avatar = make<Avatar>();
//     _charaBox->addChild(_avatar);
//     _avatar->init({this, &PlayerCard::onCompleteAvatar}, player);
//
// Once built, the figure stands. From then on it can show any pose at any time:
//
//     avatar->executeDash();
//
// For screens that show many figures without movement, convertBitmap() turns each into a plain picture.
#pragma once

#include "chara/AvatarParts.h"
#include "runtime/Clip.h"
#include "runtime/Picture.h"

class Avatar : public Container {
public:
    // Builds or rebuilds the figure. `playerData` holds the look, and the position if the player may be a goalkeeper.
    // The callback may run before this returns. The next init() and remove() cancel it.
    void init(Handler<Avatar*> onCompleteLoadAll, const Value& playerData);
    double loadedPer() const { return _parts->loadedPer(); } // 0 to 1
    void remove();

    // Standing and running continue where they stopped, the other poses start over.
    void executeStand();
    void executeDash() { show(Dash); }
    void executeShootStart() { show(ShootStart); }
    void executeShootFinish() { show(ShootFinish); }
    void executeTackle() { show(Tackle); }
    void executeTrap() { show(Trap); }
    void executeHeading() { show(Heading); }
    void executeThink() { show(Think); }
    void executePain();

    // 0 friendly, 1 determined, 2 thinking, 3 laughing, 4 worried, 5 hurt. The other poses keep their faces.
    void changeFace(int face);

    QColor hairColor() const { return _parts->mainColor(AvatarPart::HairFront); }
    QColor skinColor() const { return _parts->mainColor(AvatarPart::Head); }

    void theWorld(); // freezes the figure in its current pose

    // A picture of the avatar as it looks now, at the same position.
    Ref<Picture> getBitmap() const;

    // Replaces the figure by three pictures: standing with face 0, standing with face 1, and in pain. From then on it
    // shows only these; read its colours before.
    void convertBitmap();

private:
    enum PoseName { Stand, Dash, ShootStart, ShootFinish, Tackle, Trap, Heading, Think, Pain, PoseCount };

    void onCompleteParts(const Handler<Avatar*>& onCompleteLoadAll);
    Ref<Clip> build(PoseName name) const;
    void show(PoseName name);
    void showAlone(DisplayObject* object);

    const Ref<AvatarParts> _parts = make<AvatarParts>();
    std::array<Ref<Clip>, PoseCount> _poses; // those that have been shown
    Ref<Clip> _main;                         // the current pose

    // What is left of a converted avatar.
    Ref<Picture> _standBmp;
    Ref<Picture> _standBmp2; // with face 1
    Ref<Picture> _painBmp;
};
