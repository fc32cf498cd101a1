#include "runtime/Runtime.h"

#include "runtime/StagePicture.h"
#include "runtime/TextField.h"

#include <algorithm>
#include <cmath>

namespace {

Runtime* current = nullptr;

// The root: always on the display.
class Stage : public Container {
public:
    Stage() { enterDisplay(); }
};

} // namespace

Runtime::Runtime()
{
    current = this;
    stage = make<Stage>();
    overlay = make<Stage>();
}

Runtime::~Runtime()
{
    // Destructors that run now may still use the runtime.
    overlay->removeChildren();
    stage->removeChildren();
    tweens.stopAll();
    clock.stopAll();
    overlay = nullptr;
    stage = nullptr;
    current = nullptr;
}

Runtime& Runtime::instance()
{
    return *current;
}

void Runtime::runFrame()
{
    pointer.runFrame();
    clock.runFrame();
    tweens.runFrame(clock.now());
    runClips();
    runFrameCallbacks();
    _clipsShown = _clips.size();
}

void Runtime::run(Seconds time)
{
    for (auto frames = std::lround(time.count() * framesPerSecond); frames > 0; --frames)
        runFrame();
}

void Runtime::draw(QImage& image, double scale)
{
    paintStrokesAnew(image, stageStrokes(*this, image.size(), scale), {image.rect()});
}

QImage Runtime::picture(double scale)
{
    QImage image((QSizeF(stageWidth, stageHeight) * scale).toSize(), QImage::Format_RGB32);
    draw(image, scale);
    return image;
}

void Runtime::watchFrames(DisplayObject* object)
{
    if (std::find(_frameWatchers.begin(), _frameWatchers.end(), object) == _frameWatchers.end())
        _frameWatchers.emplace_back(object);
}

void Runtime::playOnDisplay(Clip* clip)
{
    if (!std::exchange(clip->_ticking, true))
        _clips.emplace_back(clip);
}

void Runtime::openKeyboard(TextField* field)
{
    if (_typedInto.get() == field)
        return;
    closeKeyboard(nullptr);
    _typedInto = field;
    field->dispatch({Event::KeyboardOpened, field}); // first: its handlers may still change the text
    if (keyboard && _typedInto.get() == field)
        keyboard->open(field);
}

void Runtime::closeKeyboard(const TextField* field)
{
    const Ref<TextField> open(_typedInto.get());
    if (!open || (field && field != open))
        return;
    _typedInto = nullptr;
    if (keyboard)
        keyboard->close();
    open->dispatch({Event::KeyboardClosed, open});
}

void Runtime::runClips()
{
    for (size_t i = 0; i < _clipsShown; ++i) {
        const Ref<Clip> clip(_clips[i].get());
        if (clip && clip->onDisplay())
            clip->nextFrame();
    }
    std::erase_if(_clips, [](const Weak<Clip>& clip) {
        if (clip && clip->onDisplay())
            return false;
        if (clip)
            clip->_ticking = false;
        return true;
    });
}

void Runtime::runFrameCallbacks()
{
    for (size_t i = 0, count = _frameWatchers.size(); i < count; ++i) {
        if (const Ref<DisplayObject> object = _frameWatchers[i].get())
            object->dispatch({Event::Frame, object});
    }
    std::erase_if(_frameWatchers,
        [](const Weak<DisplayObject>& watcher) { return !watcher || !watcher->listensTo(Event::Frame); });
}
