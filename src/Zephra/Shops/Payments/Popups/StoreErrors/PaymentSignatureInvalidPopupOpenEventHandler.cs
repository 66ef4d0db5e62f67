/*
 * Opens the invalid signature popup through the base class, with fixed texts.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentSignatureInvalidPopupOpenEventHandler(IViewManager viewManager)
    : PaymentPopupHandler<PaymentSignatureInvalidPopupOpenEvent, PaymentSignatureInvalidPopupViewModel>(viewManager);
