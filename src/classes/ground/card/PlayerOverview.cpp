#include "classes/ground/card/PlayerOverview.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "runtime/Library.h"

static const SymbolClass<PlayerOverview> symbol("PlayerOverview");

constexpr QSizeF emblemSize(72, 72);

void PlayerOverview::show(const Value& player, const QString& teamName, const QString& emblem)
{
    _nameTxt->setText(player["name"]);
    _teamTxt->setText(teamName);
    showPosition(_posBox, player["position"].integer());
    _noEmblemMc->setVisible(emblem.isEmpty());
    _embBox->removeChildren();
    if (!emblem.isEmpty())
        showDataPicture(_embBox, emblem, emblemSize);
}
