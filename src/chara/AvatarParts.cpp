#include "chara/AvatarParts.h"

#include "base/Position.h"
#include "platform/Settings.h"
#include "qn/util/LoadChain.h"
#include "runtime/Library.h"

#include <algorithm>
#include <map>

AvatarFiles avatarPartFiles(const Value& player)
{
    const auto file
        = [&](const char* item, const char* prefix, const char* ending = "", const char* stem = "filename") {
              const Value& entry = player[item];
              return entry["path"].text() + QLatin1String(prefix) + entry[stem].text() + QLatin1String(ending) + ".png";
          };
    const auto worn = [&](const char* item, const char* prefix) {
        return player[item]["bid"].integer() > 0 ? file(item, prefix) : QString();
    };
    const bool isKeeper = player["position"].integer() == goalkeeperPosition;
    const QString shoulderRight = file("shirt", isKeeper ? "shoulder_right_a_" : "shoulder_right_");
    const QString shoulderLeft = file("shirt", isKeeper ? "shoulder_left_a_" : "shoulder_left_");
    return {
        file("hair", "hair_front"),
        file("hair", "hair_back", "", "filename_back"),
        file("skin", "head_"),
        file("face", "", "_01"),
        file("face", "", "_02"),
        file("face", "", "_03"),
        file("face", "", "_04"),
        file("face", "", "_05"),
        file("face", "", "_06"),
        file("shirt", "body_"),
        shoulderRight,
        shoulderLeft,
        isKeeper ? file("shirt", "shoulder_right_b_") : shoulderRight,
        isKeeper ? file("shirt", "shoulder_left_b_") : shoulderLeft,
        file("skin", "arm_right_a_"),
        file("skin", "arm_left_a_"),
        file("skin", "arm_right_b_"),
        file("skin", "arm_left_b_"),
        file("pants", "thigh_right_"),
        file("pants", "thigh_left_"),
        file("skin", "leg_"),
        file("socks", "sock_"),
        file("spike", "shoe_"),
        worn("acc_head", "acce_head_"),
        worn("acc_face", "acce_face_"),
        worn("acc_paint", "paint_"),
        worn("acc_chest", "chest"),
        worn("acc_back", "acce_back"),
        worn("acc_ride", "acce_ride"),
    };
}

void AvatarParts::load(const AvatarFiles& files, Handler<> onComplete)
{
    remove();
    _dataUrl = Settings::instance().dataUrl();
    _files = files;
    std::vector<PictureToLoad> pictures;
    for (const QString& file : _files) {
        _loaders.push_back(make<LoaderUtil>());
        pictures.push_back({_loaders.back(), _dataUrl, file, {this, [this] { ++_count; }}});
    }
    loadInTurn(this, std::move(pictures), {.onCompleteAll = std::move(onComplete)});
}

void AvatarParts::remove()
{
    endLife();
    _loaders.clear();
    _count = 0;
}

QColor AvatarParts::mainColor(AvatarPart part) const
{
    const QImage& picture = _loaders[size_t(part)]->image();
    std::map<QRgb, int> counts;
    constexpr int step = 4; // enough to find the colour of a large area
    for (int y = 0; y < picture.height(); y += step) {
        for (int x = 0; x < picture.width(); x += step) {
            if (const QRgb color = picture.pixel(x, y); qAlpha(color) == 255)
                ++counts[color];
        }
    }
    const auto most = std::ranges::max_element(counts, {}, &std::pair<const QRgb, int>::second);
    return most == counts.end() ? QColor() : QColor(most->first);
}

Ref<Clip> AvatarParts::faceFront() const
{
    using enum AvatarPart;
    return piece("FaceFront",
        {{Head, "head", -14, -7}, {Face0, "face0"}, {Face1, "face1"}, {Face2, "face2"}, {Face3, "face3"},
            {Face4, "face4"}, {Face5, "face5"}, {HairFront, "hair"}, {AcceHead, "acce_head"}, {AcceFace, "acce_face"},
            {AccePaint, "acce_paint"}});
}

Ref<Clip> AvatarParts::faceBack() const
{
    return piece("FaceBack", {{AvatarPart::HairBack, "face"}});
}

Ref<Clip> AvatarParts::body() const
{
    return piece("Body", {{AvatarPart::Body, "body"}, {AvatarPart::AcceBody, "acce"}});
}

Ref<Clip> AvatarParts::armLeft(bool bent) const
{
    using enum AvatarPart;
    return bent ? piece("ArmLeft", {{ShoulderLeftBent, "shoulder"}, {ArmLeftBent, "arm", 0, 8}})
                : piece("ArmLeft", {{ShoulderLeft, "shoulder"}, {ArmLeft, "arm"}});
}

Ref<Clip> AvatarParts::armRight(bool bent) const
{
    using enum AvatarPart;
    return bent ? piece("ArmRight", {{ShoulderRightBent, "shoulder"}, {ArmRightBent, "arm", 0, 10}})
                : piece("ArmRight", {{ShoulderRight, "shoulder"}, {ArmRight, "arm", 0, 4}});
}

Ref<Clip> AvatarParts::thighLeft() const
{
    return piece("ThighLeft", {{AvatarPart::ThighLeft}});
}

Ref<Clip> AvatarParts::thighRight() const
{
    return piece("ThighRight", {{AvatarPart::ThighRight}});
}

Ref<Clip> AvatarParts::leg() const
{
    return piece("Leg", {{AvatarPart::Leg, "leg"}, {AvatarPart::Sock, "sock"}, {AvatarPart::Shoe, "shoe", -22, -43}});
}

Ref<Clip> AvatarParts::acceBack() const
{
    return piece("AvatarBox", {{AvatarPart::AcceBack, "", -106, -216}});
}

Ref<Clip> AvatarParts::acceFoot() const
{
    return piece("AvatarBox", {{AvatarPart::AcceFoot, "", -83, 55}});
}

Ref<Clip> AvatarParts::piece(const char* symbol, std::initializer_list<Place> places) const
{
    const Ref<Clip> piece = create(QLatin1String(symbol));
    for (const auto& [part, holder, x, y] : places) {
        const size_t index = size_t(part);
        if (_loaders[index]->image().width() <= 1) // it isn't worn, or couldn't be loaded
            continue;
        const Ref<LoaderUtil> picture = make<LoaderUtil>();
        picture->loadurl(_dataUrl, _files[index]); // ready at once, because another loader holds it
        picture->setPosition(x, y);
        (*holder ? piece->part<>(QLatin1String(holder)) : *piece).addChild(picture);
    }
    return piece;
}
