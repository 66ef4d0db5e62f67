/*
 * Opens the can't-claim popup through the base class, with fixed texts.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentCantClaimPopupOpenEventHandler(IViewManager viewManager)
    : PaymentPopupHandler<PaymentCantClaimPopupOpenEvent, PaymentCantClaimPopupViewModel>(viewManager);
