#include "classes/payment/PaymentList.h"

#include "classes/common/library/DataPicture.h"
#include "qn/ui/SwipePager.h"
#include "qn/util/Rates.h"
#include "runtime/Library.h"

static const SymbolClass<PaymentList> symbol("PaymentList");

void PaymentList::init(const Value& goods, const StoreProductRecord& product, bool isCurrency, const Handler<>& onBuy)
{
    const QString perYen = shortAverageText(double(goods["count"].integer()), qint64(product.price), 3);
    _nameTxt->setText(goods["name"]);
    _bonusTxt->setText(isCurrency ? QString("1円 ＝ %1QN$").arg(perYen) : QString());
    _priceTxt->setText(shortestText(product.price) + "円");
    _filename = goods["filename"].text();
    _buyBtn->onExecute(onBuy, SwipePager::tapLimit);
}

void PaymentList::loadPicture(const Handler<>& next)
{
    showDataPicture(_box, _filename, LoaderUtil::anySize, next);
}
