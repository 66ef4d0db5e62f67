/*
 * Opens the popup about purchases not being allowed through the base class.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentPurchasingUnavailablePopupOpenEventHandler(IViewManager viewManager)
    : PaymentPopupHandler<PaymentPurchasingUnavailablePopupOpenEvent, PaymentPurchasingUnavailablePopupViewModel>(viewManager);
