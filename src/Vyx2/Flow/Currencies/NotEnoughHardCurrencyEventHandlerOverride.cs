/*
 * Answers a lack of hard currency by opening BuyHardCoinsPopup on the "Front" layer.
 */
using Vyx2.Shop;
using Zephra.Flow;

namespace Vyx2.Flow;

public sealed class NotEnoughHardCurrencyEventHandlerOverride : NotEnoughHardCurrencyEventHandler
{
    public override void Execute(NotEnoughHardCurrencyEvent e) => Managers.UIManager.Open<BuyHardCoinsPopup>("Front");
}
