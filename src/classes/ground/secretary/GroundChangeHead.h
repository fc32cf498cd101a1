// The change of the head coach: an application brings three candidates. Only the user to whom the list belongs can take
// one of them, or a premium ticket instead.
#pragma once

#include "classes/ground/secretary/SecretaryPage.h"

#include <optional>

class GroundChangeHead : public SecretaryPage {
public:
    GroundChangeHead() : SecretaryPage("readPaymentTeamSystem") {}

private:
    enum OfferFrame { First = 1, Again }; // Again: a new application would overwrite the waiting candidates

    void build() override;
    void showTop(bool hasList);
    void onTapOfferBtn();
    void fetchList(const QString& command);
    void showList(const Value& answer);
    void select(std::optional<int> slot);
    void onTapDecideBtn();
    void onTapQuitBtn();
    void decide(const Value& args, const QString& news);
    void onSuccessDecide(const QString& news);
    void onReturnAndInit();

    Part<ButtonMotion> _offerBtn{this, "top.offerBtn"};
    Part<ButtonMotion> _cancelBtn{this, "top.cancelBtn"};
    Part<> _pending{this, "top.pending"};
    Part<ButtonMotion> _showBtn{this, "top.pending.showBtn"};
    Parts<> _slots{&part("list"), "list"};
    Part<> _decision{this, "list.decision"};
    Part<ButtonMotion> _decideBtn{this, "list.decision.decideBtn"};
    Part<ButtonMotion> _quitBtn{this, "list.decision.quitBtn"};

    Value _headData;
    std::optional<int> _select;
};
