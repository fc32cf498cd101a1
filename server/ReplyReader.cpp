#include "server/ReplyReader.h"

#include "server/FurtherItems.h"
#include "server/Json.h"
#include "server/ValuePath.h"

#include <QRegularExpression>

namespace {

const QStringList wordsOfUse{"$use", "$else", "$where", "$without", "$sort", "$take", "$as", "$count"};
const QStringList wordsOfCall{"$args", "$session"};

// "now+2h", "hour+90m", "date-1d", "timestamp".
std::optional<Value> timeOf(const QString& mark, QDateTime time)
{
    static const QRegularExpression form("^(now|hour|date|timestamp)(?:([+-]\\d+)([smhd]))?$");
    static const QHash<QString, qint64> secondsOfUnit{{"s", 1}, {"m", 60}, {"h", 3600}};

    const auto found = form.match(mark);
    if (!found.hasMatch())
        return std::nullopt;
    if (found.captured(1) == "hour")
        time.setTime(QTime(time.time().hour(), 0));
    const qint64 count = found.captured(2).toLongLong();
    const QString unit = found.captured(3);
    time = unit == "d" ? time.addDays(count)
                       : time.addSecs(count * secondsOfUnit.value(unit)); // a day may have 25 hours
    if (found.captured(1) == "timestamp")
        return time.toSecsSinceEpoch();
    return time.toString(found.captured(1) == "date" ? "yyyy-MM-dd" : timeForm);
}

// The index of the brace that closes the mark opened at `start`. Marks may be nested.
qsizetype endOfMark(const QString& text, qsizetype start)
{
    int depth = 0;
    for (qsizetype at = start; at < text.size(); ++at) {
        depth += (text[at] == '{') - (text[at] == '}');
        if (depth == 0)
            return at;
    }
    throw ServerFault("a mark is not closed in " + text);
}

// A condition names one value, or a list of values of which any will do.
bool meets(const Value& item, const Value& conditions)
{
    return std::ranges::all_of(conditions.entries(), [&](const Value::Entry& condition) {
        const QString own = keyOf(item, condition.key).text();
        const Value wanted = condition.value.isList() ? condition.value : Value::list({condition.value});
        return std::any_of(wanted.begin(), wanted.end(), [&](const Value& one) { return one.text() == own; });
    });
}

// "-key": the greatest first.
void sortBy(std::vector<Value>& items, const QString& order)
{
    const bool falls = order.startsWith('-');
    const QString key = order.sliced(falls ? 1 : 0);
    const auto rank = [&](const Value& item) {
        const Value own = keyOf(item, key);
        return std::pair(own.number(), own.text());
    };
    std::stable_sort(items.begin(), items.end(),
        [&](const Value& a, const Value& b) { return falls ? rank(b) < rank(a) : rank(a) < rank(b); });
}

// Joins records into one record. If any part is a list, joins all parts into one list.
Value join(const Value& parts)
{
    const bool makesList = std::any_of(parts.begin(), parts.end(), [](const Value& part) { return part.isList(); });
    Value all = makesList ? Value::list() : Value::record();
    for (const Value& part : parts) {
        if (makesList && !part.isList()) {
            all.append(part);
            continue;
        }
        appendAll(all, part);
        for (const auto& [key, value] : part.entries())
            all.set(key, value);
    }
    return all;
}

} // namespace

ReplyReader::ReplyReader(ReplyFiles& files, const Value& args, const World::Record& record)
    : _files(files),
      _args(args),
      _record(record)
{
}

Value ReplyReader::read(const QString& path)
{
    if (std::optional<Value> found = find(path))
        return *found;
    const QString asker = _openPaths.isEmpty() ? QString() : ", which " + _openPaths.last() + " names";
    throw ServerFault("there is no " + stepsOf(path).join('/') + asker);
}

std::optional<Value> ReplyReader::find(const QString& path)
{
    const QStringList steps = stepsOf(path);
    const QString& root = steps.first();
    if (root == "world")
        return findInWorld(steps);
    if (root == "args" || root == "item" || root == "number")
        return lookOutside(steps.join('/'));
    const std::optional<Value> found = findInFiles(steps);
    return found ? found : FurtherItems::find(*this, steps);
}

// A value that no file holds, and that may differ the next time: an argument, a subject that the user has changed, the
// item or its number, a time.
std::optional<Value> ReplyReader::outside(const QString& name) const
{
    const QStringList steps = name.split('/');
    const QString& root = steps.first();
    if (root == "args")
        return findPart(_args, steps.sliced(1));
    if (root == "item" || root == "number")
        return _item ? findPart(root == "item" ? _item->value : _item->number, steps.sliced(1)) : std::nullopt;
    if (root != "world")
        return timeOf(name, _now);
    const auto changed = _record.find(steps[1]);
    return changed != _record.end() ? std::optional(changed->second) : std::nullopt;
}

std::optional<Value> ReplyReader::lookOutside(const QString& name)
{
    return _needs.insert_or_assign(name, outside(name)).first->second;
}

Value ReplyReader::readStart(const QString& name)
{
    return readFile(_files.pathOf(name));
}

QStringList ReplyReader::stepsOf(const QString& path)
{
    return evaluateText(path).text().split('/');
}

std::optional<Value> ReplyReader::findInWorld(const QStringList& steps)
{
    const QString subject = steps.value(1);
    if (const std::optional<Value> changed = lookOutside("world/" + subject))
        return findPart(*changed, steps.sliced(2));
    const QString path = _files.pathOf("world/" + subject, _openPaths.value(_openPaths.size() - 1));
    return path.isEmpty() ? std::nullopt : findPart(readFile(path), steps.sliced(2));
}

// The first steps name folders and a file, as far as these exist; the rest lead into the file's content.
std::optional<Value> ReplyReader::findInFiles(const QStringList& steps)
{
    const auto nameUpTo = [&](qsizetype count) { return steps.first(count).join('/'); };
    const auto isThere
        = [this](const QString& name) { return !_files.pathOf(name).isEmpty() || _files.hasFolder(name); };
    qsizetype count = 1;
    while (count < steps.size() && !steps[count].isEmpty() && isThere(nameUpTo(count + 1)))
        ++count;

    const QString name = nameUpTo(count);
    const QStringList rest = steps.sliced(count);
    const QString path = _files.pathOf(name, _openPaths.value(_openPaths.size() - 1));
    const bool hasFolder = _files.hasFolder(name);
    if (!path.isEmpty() && !(hasFolder && _openPaths.contains(path))) // a file may use a folder of its own name
        return findPart(readFile(path), rest);
    const bool namesMissingFile = !rest.isEmpty() && !rest[0].contains('=') && !rest[0].startsWith('*');
    return hasFolder && !namesMissingFile ? findPart(readFolder(name), rest) : std::nullopt;
}

Value ReplyReader::readFile(const QString& path)
{
    if (_openPaths.contains(path))
        throw ServerFault(path + " uses itself");
    _openPaths.append(path);
    const Value content = makeOnce(path, [&] { return evaluate(_files.parse(path)); });
    _openPaths.removeLast();
    return content;
}

Value ReplyReader::readFolder(const QString& name)
{
    return makeOnce(_files.ordinaryPathOf(name + '/'), [&] {
        Value list = Value::list();
        for (const QString& file : _files.namesIn(name))
            list.append(read(file));
        return list;
    });
}

Value ReplyReader::makeOnce(const QString& key, const std::function<Value()>& make)
{
    const auto isAsBefore = [this](const auto& need) { return outside(need.first) == need.second; };
    const ReplyFiles::Made* const known = _files.recall(key);
    if (known && std::ranges::all_of(known->needs, isAsBefore)) {
        _needs.insert(known->needs.begin(), known->needs.end());
        return known->value;
    }
    Needs outer = std::exchange(_needs, {});
    const Value made = make();
    _files.keep(key, {made, _needs});
    _needs.merge(outer);
    return made;
}

Value ReplyReader::evaluate(const Value& source)
{
    if (source.type() == Value::Type::Text)
        return evaluateText(source.text());
    if (source.isRecord())
        return evaluateRecord(source);
    if (!source.isList())
        return source;

    Value list = Value::list();
    for (const Value& item : source.items())
        list.append(evaluate(item));
    setEntries(list, source);
    return list;
}

// A text that is a single mark becomes the mark's value. Inserted values are not searched for further marks.
Value ReplyReader::evaluateText(const QString& text)
{
    QString filled;
    qsizetype done = 0;
    for (qsizetype start = text.indexOf('{'); start >= 0; start = text.indexOf('{', done)) {
        const qsizetype end = endOfMark(text, start);
        const Value value = evaluateMark(text.sliced(start + 1, end - start - 1));
        if (start == 0 && end == text.size() - 1)
            return value;
        filled += text.sliced(done, start - done) + value.text();
        done = end + 1;
    }
    return done == 0 ? text : filled + text.sliced(done);
}

Value ReplyReader::evaluateMark(const QString& mark)
{
    return timeOf(mark, _now) ? *lookOutside(mark) : read(mark);
}

Value ReplyReader::evaluateRecord(const Value& source)
{
    std::vector<Value::Entry> room;
    room.reserve(source.entries().size());
    Value result = source.contains("$use") ? use(source) : Value::record(std::move(room));
    if (result.isList())
        result = choose(result, source);
    if (source.contains("$as"))
        result = shape(result, source["$as"]);
    if (source["$count"].truth())
        return result.size();
    setEntries(result, source);
    return result;
}

Value ReplyReader::use(const Value& source)
{
    const auto useOne = [&](const Value& what) {
        if (what.type() != Value::Type::Text)
            return evaluate(what);
        if (!source.contains("$else"))
            return read(what.text());
        const std::optional<Value> found = find(what.text());
        return found ? *found : evaluate(source["$else"]);
    };
    const Value& used = source["$use"];
    if (!used.isList())
        return useOne(used);
    Value parts = Value::list();
    for (const Value& what : used)
        parts.append(useOne(what));
    return join(parts);
}

Value ReplyReader::choose(const Value& list, const Value& source)
{
    const Value where = evaluate(source["$where"]);
    const Value without = evaluate(source["$without"]);
    std::vector<Value> items;
    std::copy_if(list.begin(), list.end(), std::back_inserter(items),
        [&](const Value& item) { return meets(item, where) && (without.isNothing() || !meets(item, without)); });
    if (source.contains("$sort"))
        sortBy(items, evaluate(source["$sort"]).text());
    if (source.contains("$take"))
        items.resize(std::min(items.size(), size_t(evaluate(source["$take"]).integer())));
    return Value::list(std::move(items), list.entries());
}

Value ReplyReader::shape(const Value& used, const Value& form)
{
    const std::optional<Item> outer = _item;
    Needs outerNeeds = std::exchange(_needs, {});
    Value shaped = Value::list({}, used.isList() ? used.entries() : std::vector<Value::Entry>());
    for (const Value& item : used.isList() ? used : Value::list({used})) {
        _item = {item, shaped.size() + 1};
        shaped.append(evaluate(form));
    }
    _item = outer;
    std::erase_if(_needs, [](const auto& need) { // the items come from `used`, not from outside
        return need.first.startsWith("item") || need.first.startsWith("number");
    });
    _needs.merge(outerNeeds);
    return used.isList() ? shaped : shaped[0];
}

void ReplyReader::setEntries(Value& result, const Value& source)
{
    for (const auto& [key, value] : source.entries()) {
        if (!key.startsWith('$') || key == "$status")
            editPart(result, key.contains('/') ? key.split('/') : QStringList(key)) = evaluate(value);
        else if (!wordsOfCall.contains(key) && !(wordsOfUse.contains(key) && source.contains("$use")))
            throw ServerFault(key + " means nothing where it stands in " + _openPaths.last());
    }
}
