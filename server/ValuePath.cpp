#include "server/ValuePath.h"

#include "server/Json.h"

namespace {

bool choosesItem(const Value& whole, const QString& step)
{
    return step.contains('=') || (whole.isList() && !step.isEmpty() && step[0].isDigit());
}

// -1 when there is none.
int indexOfItem(const Value& list, const QString& step)
{
    const std::vector<Value>& items = list.items();
    if (!step.contains('=')) {
        bool isNumber = false;
        const int index = step.toInt(&isNumber);
        return isNumber && index < std::ssize(items) ? index : -1;
    }
    const QString key = step.section('=', 0, 0);
    const QString wanted = step.section('=', 1);
    const auto found = std::ranges::find(items, wanted, [&](const Value& item) { return keyOf(item, key).text(); });
    return found == items.end() ? -1 : int(found - items.begin());
}

int indexOfRequiredItem(const Value& list, const QString& step)
{
    const int index = indexOfItem(list, step);
    if (index < 0)
        throw ServerFault("there is no item " + step);
    return index;
}

Value gather(const Value& list, const QString& key)
{
    Value all = Value::list();
    for (const Value& item : list) {
        if (const Value part = keyOf(item, key); part.isList())
            appendAll(all, part);
        else if (!part.isNothing())
            all.append(part);
    }
    return all;
}

std::optional<Value> takeStep(const Value& whole, const QString& step)
{
    if (step.startsWith('*'))
        return gather(whole, step.sliced(1));
    if (!choosesItem(whole, step))
        return whole.contains(step) ? std::optional(whole[step]) : std::nullopt;
    const int index = indexOfItem(whole, step);
    return index >= 0 ? std::optional(whole[index]) : std::nullopt;
}

} // namespace

std::optional<Value> findPart(Value whole, const QStringList& steps)
{
    std::optional<Value> part(std::move(whole));
    for (auto step = steps.begin(); part && step != steps.end(); ++step)
        part = takeStep(*part, *step);
    return part;
}

Value& editPart(Value& whole, const QStringList& steps)
{
    Value* part = &whole;
    for (const QString& step : steps)
        part = choosesItem(*part, step) ? &part->edit(indexOfRequiredItem(*part, step)) : &part->edit(step);
    return *part;
}

void removePart(Value& whole, const QStringList& steps)
{
    if (steps.isEmpty())
        throw ServerFault("only a part can be removed");
    Value& holder = editPart(whole, steps.first(steps.size() - 1));
    if (choosesItem(holder, steps.last()))
        holder.removeItem(indexOfRequiredItem(holder, steps.last()));
    else
        holder.remove(steps.last());
}

Value keyOf(const Value& item, const QString& key)
{
    const qsizetype dot = key.indexOf('.');
    return dot < 0 ? item[key] : keyOf(item[key.first(dot)], key.sliced(dot + 1));
}

void appendAll(Value& list, const Value& more)
{
    for (const Value& item : more.items())
        list.append(item);
}
