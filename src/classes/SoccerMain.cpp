#include "classes/SoccerMain.h"

#include "platform/Platform.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"

static const SymbolClass<SoccerMain> symbol("SoccerMain");

Ref<SoccerMain> SoccerMain::launch()
{
    SocialInfo::instance(); // brings the modules that the root's own is built on
    Runtime& runtime = Runtime::instance();
    runtime.library.load(Platform::instance().package.filePath(QStringLiteral("Main")));
    const Ref<SoccerMain> root = create<SoccerMain>();
    runtime.stage->addChild(root);
    root->showTitle();
    return root;
}

void SoccerMain::showTitle()
{
    _title = create("SoccerTitle");
    addChild(_title);
}
