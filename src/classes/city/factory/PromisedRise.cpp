#include "classes/city/factory/PromisedRise.h"

#include "runtime/TextField.h"

PromisedRise::PromisedRise(const std::vector<Value>& materials)
{
    for (const Value& material : materials) {
        // Read as 32 bits, so that no reply can make the sums overflow.
        const qint64 least = qint32(material["up_range"]["min"].integer());
        const qint64 most = qint32(material["up_range"]["max"].integer());
        sure += least;
        bonus += most - least;
    }
}

void showWithYellowNumbers(TextField& field, const QString& text)
{
    field.setText(text);
    for (int i = 0; i < text.size(); ++i) {
        if (text[i].isDigit())
            field.setColor(Qt::yellow, i, i + 1);
    }
}
