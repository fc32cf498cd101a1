// The wizard's last step: shows the leaving and the incoming player, and sends the registration.
#include "classes/common/player/PlayerPanel.h"
#include "classes/common/register/RegisterStep.h"

namespace {

class RegisterConfirm : public RegisterStep {
private:
    void start() override
    {
        _defaultChara->init(registration().defaultData);
        _defaultChara->loadAvatar();
        _selectedChara->init(registration().newcomer());
        _selectedChara->loadAvatar();
        _decideBtn->onExecute({this, &RegisterConfirm::onTapDecideBtn});
        ready();
    }

    void onTapDecideBtn()
    {
        callLoading("writeReplaceMySubPlayerKai", registration().args(), {this, &RegisterConfirm::onSuccessWrite});
    }

    void onSuccessWrite()
    {
        tell("選手を登録しました。", {this, [this] { next(); }});
    }

    Part<PlayerPanel> _defaultChara{this, "defaultChara"};
    Part<PlayerPanel> _selectedChara{this, "selectedChara"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
};

const SymbolClass<RegisterConfirm> symbol("RegisterConfirm");

} // namespace
