/*
 * Hands SVG texts to buildForeignModule and checks which ones become a clip and which end in a
 * ModuleError. Two helpers write the texts, so that each case shows only what is special about it.
 */
#include "runtime/ForeignModule.h"

#include "runtime/Runtime.h"

#include <gtest/gtest.h>

namespace {

QByteArray moduleOf(const QByteArray& main, const QByteArray& beside = {})
{
    return "<svg>" + beside + "<g id='Main'>" + main + "</g></svg>";
}

// The last symbol is a single circle and each one before it doubles the next, so S0 stands for 2
// to the power of count circles: 8 for 3, but 16384 for 14, from fifteen short symbols.
QByteArray doublings(int count) // S0 holds two of S1, and so on
{
    QString symbols = QString("<g id='S%1'><circle r='1'/></g>").arg(count);
    for (int i = 0; i < count; ++i)
        symbols += QString("<g id='S%1'><use href='#S%2'/><use href='#S%2'/></g>").arg(i).arg(i + 1);
    return symbols.toUtf8();
}

} // namespace

TEST(ForeignModuleTest, holdsShapesAndTimelinesAndNothingElse)
{
    const Runtime runtime;
    // The symbols beside Main serve this clip alone. They do not enter the library, which is why
    // create finds no S0 afterwards.
    const Ref<Clip> clip = buildForeignModule(moduleOf("<g game:frames='9'><use href='#S0'/></g>", doublings(3)));
    EXPECT_EQ(dynamic_cast<Clip&>(*clip->childAt(0)).frameCount(), 9);
    EXPECT_FALSE(create("S0"));
    EXPECT_EQ(buildForeignModule(moduleOf("<circle r='9' game:keys=';'/>"))->width(), 18);

    // Beyond broken texts, these reach for classes, symbols or files outside the module, hold
    // themselves, use numbers that are not finite or far too large, or grow when drawn. A line of
    // 2000 units with dashes of 0.3, for instance, falls into more than 6000 dashes and gaps.
    const QByteArray refused[] = {
        "no drawing",
        "<svg/>",
        moduleOf("<g game:class='ButtonMotion'/>"),
        moduleOf("<use href='#AlertBox'/>", "<g id='AlertBox'/>"),
        moduleOf("<use href='../Common/widgets.svg#S0'/>", doublings(1)),
        moduleOf("<use href='#Panel'/>"),
        moduleOf("<image href='/etc/hostname'/>"),
        moduleOf("<rect width='9' height='9' fill='url(other.svg#paint)'/>"),
        moduleOf("<rect width='90000' height='90000'/>"),
        moduleOf("<use href='#Main'/>"),
        moduleOf("<use href='#S0'/>", doublings(14)),
        moduleOf(QByteArray("<g>").repeated(5000) + QByteArray("</g>").repeated(5000)),
        moduleOf(QByteArray("<circle r='1'/>").repeated(50000)),
        // Short texts that take much memory or much work.
        moduleOf(QByteArray("<path/>").repeated(9000)),
        moduleOf("<g" + QByteArray(" fill='red'").repeated(999) + "><use href='#S0'/><path/></g>", doublings(0)),
        moduleOf(
            {}, "<defs><linearGradient>" + QByteArray("<stop offset='0'/>").repeated(999) + "</linearGradient></defs>"),
        moduleOf(QByteArray("<use href='#S'/>").repeated(99), "<g id='S'><rect width='2000' height='1200'/></g>"),
        moduleOf("<rect width='9' height='9' game:keys='1 scale=1; 2 scale=500'/>"),
        moduleOf("<path d='M0 0H2000' stroke='red' stroke-dasharray='0.3'/>"),
        moduleOf("<path stroke='red' d='M0 0" + QByteArray("L2000 1200L0 1").repeated(900) + "'/>"),
        moduleOf("<path stroke='red' stroke-width='900' d='M0 0" + QByteArray("h1v1").repeated(900) + "'/>"),
        moduleOf(QByteArray("<rect width='2000' height='1200' opacity='0.5'/>").repeated(99)),
        moduleOf(
            "<path stroke='red' stroke-miterlimit='9999' d='M0 0" + QByteArray("l2 2-2-1.99").repeated(900) + "'/>"),
        moduleOf("<circle r='1200' game:keys='1 scale=1.3'/>"),
        moduleOf("<g game:stop='nan'/>"),
        moduleOf("<circle r='9' game:keys='1 x=nan'/>"),
        moduleOf("<circle r='9' cx='1e12'/>"),
    };
    // Only a ModuleError counts; any other exception fails the case, and the loop goes on to the
    // next. The message is cut to 120 bytes because some texts are huge: 50000 circles take
    // 750000.
    for (const QByteArray& svg : refused)
        EXPECT_THROW(buildForeignModule(svg), ModuleError) << svg.left(120).toStdString();
}
