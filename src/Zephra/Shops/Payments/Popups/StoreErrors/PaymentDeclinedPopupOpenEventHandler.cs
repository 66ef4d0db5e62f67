/*
 * Opens the declined payment popup through the base class, with fixed texts.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentDeclinedPopupOpenEventHandler(IViewManager viewManager)
    : PaymentPopupHandler<PaymentDeclinedPopupOpenEvent, PaymentDeclinedPopupViewModel>(viewManager);
