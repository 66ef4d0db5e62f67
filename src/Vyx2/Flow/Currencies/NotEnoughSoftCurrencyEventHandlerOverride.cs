/*
 * Answers a lack of soft currency by opening BuySoftCoinsPopup on the "Front" layer.
 */
using Vyx2.Shop;
using Zephra.Flow;

namespace Vyx2.Flow;

public sealed class NotEnoughSoftCurrencyEventHandlerOverride : NotEnoughSoftCurrencyEventHandler
{
    public override void Execute(NotEnoughSoftCurrencyEvent e) => Managers.UIManager.Open<BuySoftCoinsPopup>("Front");
}
