// Caches the picture into which art or a text is drawn when it is first shown. All cached pictures together keep to a
// budget: the least recently shown are dropped first, and drawn again when they are needed. Pictures on the display
// stay.
#pragma once

#include <QImage>
#include <QPointF>

struct DrawnPicture {
    QImage pixels;
    QPointF origin;   // of the top left pixel, in the drawn object's units
    double scale = 1; // pixels to a unit
};

class KeptPicture {
public:
    KeptPicture() = default;
    KeptPicture(const KeptPicture&) = delete;
    KeptPicture& operator=(const KeptPicture&) = delete;
    ~KeptPicture() { drop(); }

    // The picture; `draw` makes it when there is none.
    template <class Draw>
    const DrawnPicture& get(const Draw& draw)
    {
        if (_picture.pixels.isNull())
            keep(draw());
        else
            markUsed();
        return _picture;
    }
    void drop();

    static void beginDrawing() { ++_drawing; }
    static qint64 bytesKept() { return _bytes; }
    static inline qint64 budget = 64 * 1024 * 1024;

private:
    void keep(DrawnPicture picture);
    void markUsed();
    void link();
    void unlink();

    DrawnPicture _picture;
    unsigned _lastUse = 0; // the number of the drawing that showed it last
    KeptPicture* _newer = nullptr;
    KeptPicture* _older = nullptr;

    static inline KeptPicture* _newest = nullptr;
    static inline KeptPicture* _oldest = nullptr;
    static inline qint64 _bytes = 0;
    static inline unsigned _drawing = 0;
};
