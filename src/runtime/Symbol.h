// What a scene module defines for a clip: its frames and their parts. docs/scene-modules.md describes the format.
#pragma once

#include "runtime/DisplayObject.h"
#include "runtime/TextField.h"
#include "runtime/Tween.h"

#include <memory>
#include <optional>
#include <vector>

class Art;
struct Symbol;

// A point on the path of a part. Between two of them the part moves, turns, scales and fades.
struct KeyFrame {
    int frame = 1;
    Placement placement;
    std::optional<Ease> ease = Ease::Linear; // on the way to the next key; none: the part stays until then
};

struct FrameRange {
    int first = 1;
    int last = 1 << 30;
};

struct SymbolText {
    TextStyle style;
    QString content;    // what the designer wrote
    bool fixed = false; // the content is real text, not a placeholder; code may still replace it
    bool input = false;
    int maxLength = 0;
};

struct SymbolPart {
    QString name; // empty: code does not use it
    std::vector<KeyFrame> keys{{}};
    std::vector<FrameRange> frames; // none: on all frames
    QString mask;                   // the part that clips it, if any

    // One of these says what the part is.
    std::shared_ptr<const Art> art;
    std::shared_ptr<const Symbol> symbol;
    std::shared_ptr<const SymbolText> text;
    std::optional<size_t> again; // index of an earlier part: the same object, with another z-order on other frames

    QSizeF size; // the size of a text's box, or that to which a symbol with edges is stretched

    bool isStill() const { return keys.size() == 1 && frames.empty(); }
    bool standsOn(int frame) const;
    Placement placementOn(int frame) const;
};

struct Symbol {
    QString name;
    QString file;      // for messages
    QString className; // the C++ class that it becomes; empty: the one registered under the symbol's name, or Clip
    int frameCount = 1;
    std::vector<int> stops;        // frames on which the playhead stops
    std::vector<SymbolPart> parts; // from the bottom up
    QRectF window;                 // clips everything inside; empty: none
    bool sharp = false;            // its content is drawn for the scale at which it is shown
    bool hasEdges = false;         // its art can be stretched
    std::optional<bool> decides;   // a tap on it spends something, or can't be taken back; none: see its parts

    bool isOneDrawing() const; // nothing moves in it, and code finds nothing in it
};
