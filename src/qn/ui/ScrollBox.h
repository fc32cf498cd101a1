// A window onto long content, such as a text: the finger scrolls it up and down, and two marks show where there is
// more. For a list of rows, see RowList.
//
//     <g game:part="box" game:class="ScrollBox" game:window="0 0 770 330" transform="translate(150 132)">
//       <text class="body" game:part="contentTxt" game:box="770 330" game:wrap="true"></text>
//     </g>
//
//     _contentTxt->setText(reply["content"]);
//     _box->scroll();
//
// The marks are the parts `upBtn` and `downBtn` beside the box. The box holds what is drawn in it, and what code adds
// to its content. It scrolls whenever it is on the display, independently of other boxes: a screen need not stop it on
// leaving, nor start it again.
#pragma once

#include "qn/ui/TouchArea.h"
#include "runtime/Clip.h"
#include "touch/DragScroll.h"

class ScrollBox : public Clip {
public:
    ScrollBox();

    const Ref<Container> content = make<Container>();

    // Call this whenever the content has changed. The scroll position stays, as far as the content still reaches;
    // `room` is left free below it.
    void scroll(double room = 0);

    void setMarks(DisplayObject* upMark, DisplayObject* downMark); // for a box that code creates

protected:
    void rest();                          // ends a drag or a glide
    void setContentHeight(double height); // lets a drag or a glide go on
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
