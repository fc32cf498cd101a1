#include "classes/city/factory/CityCharacterFactory.h"

#include "runtime/Library.h"

static const SymbolClass<CityCharacterFactory> symbol("CityCharacterFactory");

void CityCharacterFactory::say(const QString& line, Mood mood)
{
    _msg->setVisible(!line.isEmpty());
    onSpeak(line, mood);
}
