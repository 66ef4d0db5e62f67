/*
 * Answers a shortage of soft currency by opening BuySoftCoinsPopup on the front layer.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class NotEnoughSoftCurrencyEventHandlerOverride : NotEnoughSoftCurrencyEventHandler
{
    public override void Execute(NotEnoughSoftCurrencyEvent e) => Managers.UIManager.OpenOnce<BuySoftCoinsPopup>("Front");
}
