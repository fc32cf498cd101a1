#include "classes/common/team/TeamSheet.h"

#include "runtime/Library.h"

static const SymbolClass<TeamSheet> symbol("TeamSheet");

static void showInBlocks(const Container& group, const TeamProfile& team)
{
    for (int i = 0; i < group.childCount(); ++i) {
        if (TeamBlock* const block = dynamic_cast<TeamBlock*>(group.childAt(i)))
            block->show(team);
        else if (const Container* const inner = dynamic_cast<Container*>(group.childAt(i)))
            showInBlocks(*inner, team);
    }
}

void TeamSheet::show(const TeamProfile& team)
{
    showInBlocks(*this, team);
}
