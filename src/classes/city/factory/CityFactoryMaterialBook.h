// The materials that the user holds, ten to a page.
#pragma once

#include "classes/common/host/ReadingPage.h"
#include "qn/ui/SwipePager.h"

class CityFactoryMaterialBook : public ReadingPage {
public:
    CityFactoryMaterialBook() : ReadingPage("readUserAbilityMaterialList") {}

private:
    void build(const Value& reply) override;
    void makeCell(int i, Container* page);
    void loadPicture(int i, const Handler<>& next);

    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Value _materials;
};
