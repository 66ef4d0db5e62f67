/*
 * Opens the popup about a delayed purchase through the base class, with fixed texts.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentRetryLaterPopupOpenEventHandler(IViewManager viewManager)
    : PaymentPopupHandler<PaymentRetryLaterPopupOpenEvent, PaymentRetryLaterPopupViewModel>(viewManager);
