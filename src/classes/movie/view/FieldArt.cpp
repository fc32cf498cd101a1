#include "classes/movie/view/FieldArt.h"

SharedKit FieldArt::kit(const QString& name)
{
    SharedKit& kit = _kits[name];
    if (!kit)
        kit = std::make_shared<Kit>(name);
    return kit;
}
