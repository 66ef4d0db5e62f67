/*
 * Opens the popup about an incomplete store purchase through the base class.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentUnknownMobileErrorPopupOpenEventHandler(IViewManager viewManager)
    : PaymentPopupHandler<PaymentUnknownMobileErrorPopupOpenEvent, PaymentUnknownMobileErrorPopupViewModel>(viewManager);
