// Decodes the server's pictures on the threads of Qt's pool: a large one takes longer than a frame.
//
//     _request = decodePicture(answer.body, {this, &Page::onDecoded});
//
// The returned object continues the picture's request: dropping it cancels the decoding. `done` is called from the
// event loop, never inside the call. Pictures arrive in the order of the calls. A picture that can't be read is null,
// and so is one much larger than the stage, which would hold up the game and fill the device.
#pragma once

#include "platform/Http.h"

#include <QImage>

constexpr QImage::Format shownFormat = QImage::Format_ARGB32_Premultiplied; // drawn without conversion

[[nodiscard]] Ref<HttpRequest> decodePicture(const QByteArray& file, Handler<const QImage&> done);
QImage readPicture(const QByteArray& file); // on the caller's thread
