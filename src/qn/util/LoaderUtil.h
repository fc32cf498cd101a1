// A picture that loads itself: from the server or the package the first time, and from the device afterwards.
//
//     const Ref<LoaderUtil> emblem = make<LoaderUtil>(QSizeF(83, 70));
//     row->box->addChild(emblem);
//     emblem->loadurl(dataUrl, "/emblem/12.png");
//
// Every load ends in exactly one callback, unless the next load or remove() cancels it. A picture that could not be
// loaded becomes a single transparent pixel. LoadChain.h loads many, one after another. A picture that arrives from the
// server while it is on the display fades in, without touching the opacity, which belongs to the owner.
//
// A pixel is a unit, unless the PNG file has a text chunk "PixelsPerUnit" that says 2, 3 or 4.
#pragma once

#include "platform/Http.h"
#include "runtime/Picture.h"

#include <limits>

class LoaderUtil : public Picture {
public:
    // The box for pictures that are centred but never reduced.
    static constexpr QSizeF anySize{std::numeric_limits<double>::infinity(), std::numeric_limits<double>::infinity()};

    // Shows pictures as they are, the upper left corner on the holder's origin.
    LoaderUtil() = default;

    // Centres pictures on the holder's origin, and reduces those that are larger than the box.
    explicit LoaderUtil(QSizeF box) : _box(box) {}

    // The base is the address of a server's folder, or the name of a folder of the package: "empty" or "coach". A
    // picture that the device holds is shown and reported before this returns.
    void loadurl(const QString& baseUrl, const QString& path, Handler<LoaderUtil*> onComplete = {})
    {
        load(baseUrl, path, std::move(onComplete), true);
    }
    // Fetches the picture every time and stores nothing: for large pictures that are seldom seen, and for those that
    // the operators replace under the same name.
    void loadDirectly(const QString& baseUrl, const QString& path, Handler<LoaderUtil*> onComplete)
    {
        load(baseUrl, path, std::move(onComplete), false);
    }
    void remove();

    bool hasPicture() const { return _shared; } // false: it could not be loaded, or there is none

protected:
    void paint(const Canvas& canvas) const override;

private:
    class SharedImage;

    void load(const QString& baseUrl, const QString& path, Handler<LoaderUtil*> onComplete, bool keep);
    void onAnswer(const HttpAnswer& answer);
    void onEnterframe();
    void appear();
    void complete(const Ref<SharedImage>& shared);
    void fit();

    QSizeF _box;
    QString _path;
    Handler<LoaderUtil*> _onComplete;
    Ref<HttpRequest> _request;
    int _frameCount = 0;
    bool _keep = true; // whether the device stores the picture being fetched
    double _strength = 1;
    Ref<Object> _shared; // with all loaders of the same path
};
