// The picture of one item of a look: a hairstyle, a shirt, a pair of glasses. It is centred on its holder's origin.
//
//     const Ref<FashionIcon> icon = make<FashionIcon>(FashionItem{"shirt", list["file_path"].text(), entry, position});
//     button->addChild(icon);
//     icon->load(next);
//
// It is empty until it is loaded, and again after remove(), so that a list can load only the current page (PageLoads).
// An accessory whose `bid` is 0 shows the sign for wearing none.
#pragma once

#include "base/Value.h"
#include "qn/util/LoadChain.h"
#include "runtime/Clip.h"

struct FashionItem {
    QString key;         // of the part in a look: "hair", "acc_head"…; an unknown one shows nothing
    QString path;        // the folder of its list
    Value entry;         // with `bid`, `filename` and, for hair, `filename_back`
    int position = 0;    // of the player who would wear it: a keeper's shirt has long sleeves
    bool isNone = false; // stands for wearing none, in any category
};

class FashionIcon : public Container {
public:
    enum Size {
        InList, // at most 104 wide and high
        Alone,  // at most 220
    };
    static constexpr Seconds pause = 30ms; // between two pictures of a list

    explicit FashionIcon(FashionItem item, Size size = InList) : _item(std::move(item)), _size(size) {}

    static bool knows(const QString& key); // whether it is a part of a look

    void load(Handler<> onComplete = {}); // may call back before it returns; the next load and remove() cancel it
    void remove();

private:
    void show(Clip* box, double scale, const Handler<>& onComplete);

    const FashionItem _item;
    const Size _size;
};
