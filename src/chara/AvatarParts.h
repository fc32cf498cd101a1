// The pictures of a player's figure, and the pieces that are made of them: head, trunk and limbs.
//
//     _parts->load(avatarPartFiles(player), {this, [=, this] { onCompleteParts(onComplete); }});
//     head->addChild(_parts->faceFront());
#pragma once

#include "base/Value.h"
#include "qn/util/LoaderUtil.h"
#include "runtime/Clip.h"

#include <QColor>

#include <array>

// In the order in which they are loaded. Bent arms are pictures of their own, and so are a keeper's long sleeves.
enum class AvatarPart {
    HairFront,
    HairBack,
    Head,
    Face0, // the expressions
    Face1,
    Face2,
    Face3,
    Face4,
    Face5,
    Body,
    ShoulderRight,
    ShoulderLeft,
    ShoulderRightBent,
    ShoulderLeftBent,
    ArmRight,
    ArmLeft,
    ArmRightBent,
    ArmLeftBent,
    ThighRight,
    ThighLeft,
    Leg,
    Sock,
    Shoe,
    AcceHead,
    AcceFace,
    AccePaint,
    AcceBody,
    AcceBack,
    AcceFoot,
    Count
};

// Paths below the data files; "" for what the player doesn't wear.
using AvatarFiles = std::array<QString, size_t(AvatarPart::Count)>;
AvatarFiles avatarPartFiles(const Value& player);

class AvatarParts : public Object {
public:
    // Every load ends with one callback, even when pictures are missing, unless the next load or remove() cancels it.
    void load(const AvatarFiles& files, Handler<> onComplete);
    void remove(); // no more pieces can be made

    bool loaded() const { return _count == partCount; }
    double loadedPer() const { return double(_count) / partCount; }

    // The most frequent colour of a part; an invalid one if the part is not worn.
    QColor mainColor(AvatarPart part) const;

    // Each call makes a new piece for the display, which stays valid after remove(). Pieces with the same picture share
    // its pixels, even between players.
    Ref<Clip> faceFront() const; // the face with all its expressions
    Ref<Clip> faceBack() const;
    Ref<Clip> body() const;
    Ref<Clip> armLeft(bool bent) const;
    Ref<Clip> armRight(bool bent) const;
    Ref<Clip> thighLeft() const;
    Ref<Clip> thighRight() const;
    Ref<Clip> leg() const; // either of them
    Ref<Clip> acceBack() const;
    Ref<Clip> acceFoot() const;

private:
    static constexpr int partCount = int(AvatarPart::Count);

    struct Place {
        AvatarPart part;
        const char* holder = ""; // a part of the piece; "": the piece itself
        double x = 0, y = 0;
    };
    Ref<Clip> piece(const char* symbol, std::initializer_list<Place> places) const;

    QString _dataUrl;
    AvatarFiles _files;
    std::vector<Ref<LoaderUtil>> _loaders;
    int _count = 0;
};
