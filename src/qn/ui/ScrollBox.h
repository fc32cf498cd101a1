// A window with something long in it, a text or a list: the finger drags it up and down, and two marks tell where it
// goes on.
//
//     <g game:part="box" game:class="ScrollBox" game:window="0 0 770 330" transform="translate(150 132)">
//       <text class="body" game:part="contentTxt" game:box="770 330" game:wrap="true"></text>
//     </g>
//
//     _contentTxt->setText(reply["content"].text());
//     _box->scroll(_upBtn, _downBtn);
//
// The box holds what is drawn in it, and what code adds to its content. Only one box at a time can be dragged: the last
// that was told to scroll. A screen that comes back from another one tells its box again.
#pragma once

#include "qn/ui/TouchArea.h"
#include "runtime/Clip.h"

class ScrollBox : public Clip {
public:
    ScrollBox();

    const Ref<Container> content = make<Container>();

    // To be called whenever the content has changed. It stays where it was, as far as it still reaches; `room` is left
    // free below it.
    void scroll(DisplayObject* upMark = nullptr, DisplayObject* downMark = nullptr, double room = 0);

private:
    const Ref<TouchArea> _touchArea = make<TouchArea>();
};
