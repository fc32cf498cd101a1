#include "tests/harness/Sight.h"

#include "button/ButtonMotion.h"
#include "chara/Avatar.h"
#include "chara/AvatarMini.h"
#include "chara/ChatterCharacter.h"
#include "social/AdBanner.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"

#include <algorithm>

namespace {

constexpr double narrowest = 0.6; // of its natural width: still easy to read
constexpr double leading = 0.3;   // of the font size: the empty space above and below the letters of a line
constexpr int quotedLength = 30;

void collect(DisplayObject* object, Shown& shown)
{
    if (!object->visible())
        return;
    if (const Container* const container = dynamic_cast<Container*>(object)) {
        for (int i = container->childCount() - 1; i >= 0; --i)
            collect(container->childAt(i), shown);
    }
    shown.emplace_back(object);
}

Shown allShown(const Game& game)
{
    Shown shown;
    collect(game.runtime.overlay, shown);
    collect(game.runtime.stage, shown);
    return shown;
}

bool isControl(const DisplayObject& object)
{
    const TextField* const field = dynamic_cast<const TextField*>(&object);
    return object.listensTo(Event::Tap) || object.listensTo(Event::Press) || (field && field->input());
}

bool isClear(const DisplayObject& object)
{
    return object.opacity() == 0 || (object.parent() && isClear(*object.parent()));
}

// Code may set a button's text, but need not. A text with digits is a value, and must be set.
bool isCaption(const TextField& field)
{
    const DisplayObject* owner = field.parent();
    while (owner && owner->name().isEmpty() && !isControl(*owner))
        owner = owner->parent();
    const bool hasDigits = std::ranges::any_of(field.text(), [](QChar character) { return character.isDigit(); });
    return field.name() == "txt" && !hasDigits && owner && (isControl(*owner) || owner->name().endsWith("Btn"));
}

QRectF lettersOnStage(const TextField& field)
{
    const TextStyle& style = field.style();
    const QRectF box = field.bounds();
    const QSizeF size(std::min(field.textWidth(), box.width()), field.textHeight());
    const QPointF corner(box.left() + (box.width() - size.width()) * TextStyle::share(style.align),
        box.top() + (style.centered ? (box.height() - size.height()) / 2 : 0));
    const double empty = style.size * leading;
    return field.stageMatrix().mapRect(QRectF(corner, size).adjusted(1, empty, -1, -empty));
}

// Clips an area on the stage to the windows around the object.
QRectF throughWindows(const DisplayObject& object, QRectF area)
{
    for (const Container* above = object.parent(); above; above = above->parent()) {
        if (!above->window().isEmpty())
            area &= above->stageMatrix().mapRect(above->window());
    }
    return area;
}

// Whether the edge of a window or of the stage cuts the letters. A text wholly outside is shown later, and one that can
// be dragged is seen bit by bit.
bool isCrossedByEdge(const TextField& field)
{
    QRectF seen(0, 0, stageWidth, stageHeight);
    for (const Container* above = field.parent(); above->parent(); above = above->parent()) {
        if (above->listensTo(Event::Press) && !dynamic_cast<const ButtonMotion*>(above))
            return false;
        if (!above->window().isEmpty())
            seen &= above->stageMatrix().mapRect(above->window());
    }
    const QRectF letters = lettersOnStage(field);
    return seen.intersects(letters) && !seen.contains(letters);
}

QString faultOf(const TextField& field)
{
    const QRectF box = field.bounds();
    if (field.showsSample() && !field.input() && !isCaption(field))
        return "shows the drawing's sample (set it, or mark it game:fixed)";
    if (!field.style().wrapped && box.width() < field.textWidth() * narrowest)
        return QString("is squeezed to %1 % of its width").arg(int(100 * box.width() / field.textWidth()));
    if (!field.fits())
        return "is too long for its box: it is set smaller, or ends with \"…\"";
    const bool hasLines = field.textHeight() > 2 * field.style().size;
    if (hasLines && field.textHeight() - 2 * leading * field.style().size > box.height())
        return QString("is %1 high in a box of %2").arg(int(field.textHeight())).arg(int(box.height()));
    return {};
}

// Returns an area on the stage, empty if no part matters.
QRectF partThatMatters(const Game& game, const DisplayObject& object)
{
    if (const TextField* const field = dynamic_cast<const TextField*>(&object))
        return field->text().isEmpty() || isClear(*field) ? QRectF() : lettersOnStage(*field);
    if (const ChatterCharacter* const figure = dynamic_cast<const ChatterCharacter*>(&object)) {
        const QRectF mouth = figure->mouth->stageMatrix().mapRect(figure->mouth->bounds());
        return mouth.adjusted(-mouth.width() / 2, -2 * mouth.height(), mouth.width() / 2, 0); // with the eyes
    }
    const bool isFigure = dynamic_cast<const Avatar*>(&object) || dynamic_cast<const AvatarMini*>(&object);
    const bool isButton
        = dynamic_cast<const ButtonMotion*>(&object) && isControl(object) && game.reachablePoint(object);
    return isFigure || isButton ? object.stageMatrix().mapRect(object.bounds()) : QRectF();
}

bool isMadeForBanner(const DisplayObject& object)
{
    return dynamic_cast<const AdBanner*>(&object) || (object.parent() && isMadeForBanner(*object.parent()));
}

QString describe(const TextField& field, const QString& fault)
{
    return QString("the text %1 \"%2\" %3").arg(pathTo(field), field.text().left(quotedLength).simplified(), fault);
}

} // namespace

Shown controlsOf(const Game& game)
{
    Shown controls = allShown(game);
    std::erase_if(controls, [](const Ref<DisplayObject>& object) { return !isControl(*object); });
    return controls;
}

QString pathTo(const DisplayObject& object)
{
    QStringList names;
    for (const DisplayObject* at = &object; at; at = at->parent()) {
        const Clip* const clip = dynamic_cast<const Clip*>(at);
        const QString name = !at->name().isEmpty() || !clip || !clip->symbol() ? at->name() : clip->symbol()->name;
        if (!name.isEmpty())
            names.prepend(name);
    }
    return names.join('.');
}

QStringList textsBelow(const Game& game, const QString& part)
{
    Shown shown;
    collect(&game.part<>(part), shown);
    QStringList texts;
    for (const Ref<DisplayObject>& object : shown) {
        if (const TextField* const field = dynamic_cast<const TextField*>(object.get()))
            texts.append(pathTo(*field) + " \"" + field->text() + '"');
    }
    return texts;
}

QStringList faultsOfTexts(Game& game)
{
    QStringList faults;
    std::vector<std::pair<Ref<TextField>, QRectF>> crossed;
    for (const Ref<DisplayObject>& object : allShown(game)) {
        TextField* const field = dynamic_cast<TextField*>(object.get());
        if (!field || field->text().isEmpty() || isClear(*field))
            continue;
        const bool mayBeLong = game.line->lengthensTexts && !field->fits();
        if (const QString fault = mayBeLong ? QString() : faultOf(*field); !fault.isEmpty())
            faults.append(describe(*field, fault));
        else if (isCrossedByEdge(*field) && field->name() != "name_mc") // a match's camera cuts through its players
            crossed.emplace_back(field, lettersOnStage(*field));
    }
    // A text that moves through its window can be read whole. Each frame is checked: a reel is soon back where it was.
    const auto hasMoved
        = [](const auto& text) { return !text.first->onDisplay() || lettersOnStage(*text.first) != text.second; };
    for (int frame = 0; frame < 3; ++frame) {
        game.wait(Seconds(1) / framesPerSecond);
        std::erase_if(crossed, hasMoved);
    }
    for (const auto& [field, place] : crossed)
        faults.append(describe(*field, "is cut off by the edge of its window or of the stage"));
    return faults;
}

QStringList faultsUnderBanner(Game& game)
{
    const Ads& ads = SocialInfo::instance().ads();
    if (!ads.banner())
        return {};
    const QRectF banner(QPointF(*ads.bx(), *ads.by()), AdBanner::size);
    const auto areaOf = [](const QRectF& rect) { return rect.width() * rect.height(); };

    QStringList faults;
    for (const Ref<DisplayObject>& object : allShown(game)) {
        const QRectF face = throughWindows(*object, partThatMatters(game, *object));
        if (areaOf(face & banner) > areaOf(face) / 2 && isSeen(*object) && !isMadeForBanner(*object))
            faults.append(pathTo(*object) + " lies under the ad banner");
    }
    return faults;
}

QStringList waysBackOutOfPlace(Game& game)
{
    static const QHash<QString, QRectF> corners{
        {"BackButton", QRectF(0, stageHeight * 2 / 3, stageWidth / 3, stageHeight / 3)},
        {"CloseButton", QRectF(stageWidth / 2, 0, stageWidth / 2, stageHeight / 2)}};
    QStringList faults;
    for (const Ref<DisplayObject>& control : controlsOf(game)) {
        const Clip* const clip = dynamic_cast<const Clip*>(control.get());
        const auto corner = corners.find(clip && clip->symbol() ? clip->symbol()->name : QString());
        const bool isAstray = corner != corners.end() && !corner->contains(control->stageMatrix().map(QPointF()));
        if (isAstray && game.reachablePoint(*control))
            faults.append(pathTo(*control) + " is not in the corner of a " + corner.key());
    }
    return faults;
}
