// A window with something long in it, such as a text: the finger drags it up and down, and two marks tell where it goes
// on. For a list of rows there is RowList.
//
//     <g game:part="box" game:class="ScrollBox" game:window="0 0 770 330" transform="translate(150 132)">
//       <text class="body" game:part="contentTxt" game:box="770 330" game:wrap="true"></text>
//     </g>
//
//     _contentTxt->setText(reply["content"]);
//     _box->scroll();
//
// The marks are the parts `upBtn` and `downBtn` beside the box. The box holds what is drawn in it, and what code adds
// to its content. It scrolls while it is on the display, whatever other boxes do: a screen has nothing to end when it
// goes, nor to begin again when it comes back.
#pragma once

#include "qn/ui/TouchArea.h"
#include "runtime/Clip.h"
#include "touch/DragScroll.h"

class ScrollBox : public Clip {
public:
    ScrollBox();

    const Ref<Container> content = make<Container>();

    // To be called whenever the content has changed. It stays where it was, as far as it still reaches; `room` is left
    // free below it.
    void scroll(double room = 0);

    void setMarks(DisplayObject* upMark, DisplayObject* downMark); // for a box that is not drawn

protected:
    void rest();                          // ends a drag or a glide
    void setContentHeight(double height); // lets it go on
    virtual void onScrolled() {}

    void enterDisplay() override;
    void leaveDisplay() override;
    void meetNeighbours(const Clip& whole) override;

private:
    QRectF reach() const { return DragScroll::upAndDown(_contentHeight - window().bottom()); }
    void startScrolling();

    const Ref<TouchArea> _touchArea = make<TouchArea>();
    Weak<DisplayObject> _upMark;
    Weak<DisplayObject> _downMark;
    double _contentHeight = 0;
    Ref<DragScroll> _scroll;
};
