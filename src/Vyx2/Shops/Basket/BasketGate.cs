/*
 * Passes the basket's question whether items may be bought to PurchaseGates.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class BasketGate : IBasketGate
{
    public bool Pass(IReadOnlyList<IItemRelation> items) => PurchaseGates.Pass(items);
}
