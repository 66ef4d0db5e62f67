/*
 * Does nothing on a purchase by itself; PurchaseSuccessEventHandlerOverride overrides Execute to
 * react.
 */
namespace Vyx2.Shops;

public class PurchaseSuccessEventHandler : IEventHandler<PurchaseSuccessEvent>
{
    public virtual void Execute(PurchaseSuccessEvent e)
    {
    }
}
