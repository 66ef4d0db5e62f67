/*
 * Opens the popup about a pending earlier purchase through the base class.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentExistingPurchasePendingPopupOpenEventHandler(IViewManager viewManager)
    : PaymentPopupHandler<PaymentExistingPurchasePendingPopupOpenEvent, PaymentExistingPurchasePendingPopupViewModel>(viewManager);
