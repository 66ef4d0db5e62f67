using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The player has bought something.</summary>
/// <param name="type">Whether it was one thing or a whole basket.</param>
/// <param name="basketItems">What he wanted.</param>
/// <param name="ownedItems">What he has got, as he owns it now.</param>
public sealed class PurchaseSuccessEvent(
    PurchaseSuccessType type, IReadOnlyList<IItemRelation> basketItems, IReadOnlyList<IItemRelation> ownedItems) : EventBase
{
    public PurchaseSuccessType Type { get; } = type;

    public IReadOnlyList<IItemRelation> BasketItems { get; } = basketItems;

    public IReadOnlyList<IItemRelation> OwnedItems { get; } = ownedItems;
}
