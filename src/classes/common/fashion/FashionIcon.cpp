#include "classes/common/fashion/FashionIcon.h"

#include "chara/AvatarParts.h"
#include "runtime/CutOut.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"

#include <algorithm>
#include <optional>

namespace {

using enum AvatarPart;

struct Layer {
    const char* holder;
    std::optional<AvatarPart> part; // none: shorts, whose picture is for lists only
};

struct Kind {
    const char* key;
    const char* symbol;
    std::vector<Layer> layers; // in the order in which they are loaded
    double scales[2];          // by FashionIcon::Size
};

const Kind kinds[] = {
    {"skin", "FashionBox", {{"box", Head}}, {0.5, 1}},
    {"hair", "FashionHairBox", {{"box2", HairBack}, {"box1", HairFront}}, {0.3, 1}},
    {"face", "FashionFaceBox", {{"box", Face0}}, {0.8, 1}},
    {"shirt", "FashionBodyBox", {{"center", Body}, {"right", ShoulderRight}, {"left", ShoulderLeft}}, {1, 1}},
    {"pants", "FashionBox", {{"box", std::nullopt}}, {1, 1}},
    {"socks", "FashionSockBox", {{"box", Sock}}, {2, 2}},
    {"spike", "FashionBox", {{"box", Shoe}}, {2, 2}},
    {"acc_head", "FashionHatBox", {{"box", AcceHead}}, {0.3, 1}},
    {"acc_face", "FashionGlassesBox", {{"box", AcceFace}}, {0.3, 1}},
    {"acc_paint", "FashionPaintBox", {{"box", AccePaint}}, {0.5, 1}},
    {"acc_chest", "FashionBox", {{"box", AcceBody}}, {1.1, 1.1}},
    {"acc_back", "FashionBox", {{"box", AcceBack}}, {0.3, 0.6}},
    {"acc_ride", "FashionBox", {{"box", AcceFoot}}, {0.4, 0.8}},
};

// Limits for the longer side of an icon, by FashionIcon::Size. Items of one kind differ widely in size: these limits
// overrule the kind's scale where an icon would be too small for its frame, or too large.
constexpr struct {
    double least, most;
} sides[] = {{88, 104}, {150, 220}};
constexpr double largestScale = 2; // beyond it pictures blur

// Returns "" for the accessory that stands for wearing none.
QString fileOf(const FashionItem& item, const Layer& layer)
{
    if (!layer.part)
        return item.path + "pants_" + item.entry["filename"].text() + ".png";
    Value worn = item.entry;
    worn.set("path", item.path);
    Value look{{"position", item.position}};
    look.set(item.key, worn);
    return avatarPartFiles(look)[size_t(*layer.part)];
}

// The object's bounds without the transparent margins. These are needed only on a figure, where they put the picture in
// its place.
QRectF drawnArea(const DisplayObject& object)
{
    const QRect bounds = object.bounds().toAlignedRect();
    return QRectF(seenArea(object.snapshot(bounds.size(), -bounds.topLeft()))).translated(bounds.topLeft());
}

} // namespace

bool FashionIcon::knows(const QString& key)
{
    return std::ranges::find(kinds, key, &Kind::key) != std::end(kinds);
}

void FashionIcon::load(Handler<> onComplete)
{
    remove();
    const Kind* const kind = std::ranges::find(kinds, _item.key, &Kind::key);
    if (kind == std::end(kinds))
        return onComplete();
    if (_item.isNone || fileOf(_item, kind->layers.front()).isEmpty())
        return show(create("FashionNoAcc"), 1, onComplete);

    const Ref<Clip> box = create(QLatin1String(kind->symbol));
    std::vector<PictureToLoad> pictures;
    for (const Layer& layer : kind->layers) {
        const Ref<LoaderUtil> picture = make<LoaderUtil>();
        box->part<>(QLatin1String(layer.holder)).addChild(picture);
        pictures.push_back({picture, SocialInfo::instance().dataUrl(), fileOf(_item, layer)});
    }
    box->setVisible(false);
    addChild(box);
    const Handler<> onLoaded{this, [=, this, loaded = box.get()] { show(loaded, kind->scales[_size], onComplete); }};
    loadInTurn(this, std::move(pictures), {.pause = _size == InList ? pause : 0s, .onCompleteAll = onLoaded});
}

void FashionIcon::remove()
{
    endLife();
    removeChildren();
}

void FashionIcon::show(Clip* box, double scale, const Handler<>& onComplete)
{
    if (const QRectF area = drawnArea(*box); !area.isEmpty()) {
        const double side = std::max(area.width(), area.height());
        scale = std::min(largestScale, std::clamp(scale, sides[_size].least / side, sides[_size].most / side));
        box->setScale(scale);
        box->setPosition(-area.center().x() * scale, -area.center().y() * scale);
    }
    box->setVisible(true);
    addChild(box);
    onComplete();
}
