/*
 * Does nothing after a purchase unless a subclass overrides Execute.
 */
namespace Vyx2.Shop;

public class PurchaseSuccessEventHandler : IEventHandler<PurchaseSuccessEvent>
{
    public virtual void Execute(PurchaseSuccessEvent e)
    {
    }
}
