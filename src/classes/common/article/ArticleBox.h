// An article by the game's operators in a scrolling window: a column of blocks, each a picture with a text below it.
//
//     <g game:part="box" game:class="ArticleBox" game:window="0 0 722 484"/>
//
//     _box->init(tip["content"], onReady); // blocks with `img` and `msg`
#pragma once

#include "base/Value.h"
#include "qn/ui/ScrollBox.h"
#include "qn/util/LoaderUtil.h"

class ArticleBox : public ScrollBox {
public:
    // `onReady` is called when every picture has loaded or failed.
    void init(const Value& blocks, Handler<> onReady);

private:
    struct Block {
        Value record;
        Ref<LoaderUtil> picture = make<LoaderUtil>();
    };

    void loadPicture(int i, const Handler<>& next);
    void onCompletePictures();
    double addBlock(const Block& block, double top); // returns its lower edge

    std::vector<Block> _blocks;
    Handler<> _onReady;
};
