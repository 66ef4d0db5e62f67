/*
 * Answers a shortage of hard currency by opening BuyHardCoinsPopup on the front layer.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class NotEnoughHardCurrencyEventHandlerOverride : NotEnoughHardCurrencyEventHandler
{
    public override void Execute(NotEnoughHardCurrencyEvent e) => Managers.UIManager.OpenOnce<BuyHardCoinsPopup>("Front");
}
