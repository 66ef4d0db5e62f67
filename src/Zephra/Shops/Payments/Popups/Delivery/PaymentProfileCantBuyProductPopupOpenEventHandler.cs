/*
 * Tells the player which product his profile cannot buy, after looking up its name.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentProfileCantBuyProductPopupOpenEventHandler(IViewManager viewManager, IIAPService iapService)
    : PaymentPopupHandler<PaymentProfileCantBuyProductPopupOpenEvent, PaymentProfileCantBuyProductPopupViewModel>(viewManager)
{
    /// <summary>
    /// The base awaits this before it opens the popup, so a failed lookup means that no popup
    /// appears.
    /// </summary>
    protected override async Task Describe(PaymentProfileCantBuyProductPopupViewModel model, PaymentProfileCantBuyProductPopupOpenEvent e) =>
        model.WithContext(await iapService.GetProductName(e.ProductId, CancellationToken.None));
}
