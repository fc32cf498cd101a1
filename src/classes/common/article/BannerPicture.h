// A picture of an announcement or a tip. The operators replace these under their names, so the device keeps none of
// them.
#pragma once

#include "platform/Http.h"
#include "runtime/Clock.h"
#include "runtime/Picture.h"

class BannerPicture : public Picture {
public:
    // Calls back once. A picture that could not be had within the loaders' time limit stays empty.
    void load(const QString& path, Handler<> onComplete);

private:
    void onAnswer(const HttpAnswer& answer);
    void complete();

    Handler<> _onComplete;
    Ref<HttpRequest> _request;
};
