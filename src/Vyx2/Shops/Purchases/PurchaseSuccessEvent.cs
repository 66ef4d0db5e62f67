using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>
/// Reports what the player has bought through <see cref="PurchaseSingleItem"/> or <see cref="PurchaseAllItemsInBasket"/>. Other purchases,
/// such as those in the wardrobe, publish only a <see cref="BasketEvent"/>.
/// </summary>
/// <param name="type">Whether he bought a single item or a whole basket.</param>
/// <param name="basketItems">The shop's items.</param>
/// <param name="ownedItems">The player's new copies of them.</param>
public sealed class PurchaseSuccessEvent(
    PurchaseSuccessType type, IReadOnlyList<IItemRelation> basketItems, IReadOnlyList<IItemRelation> ownedItems) : EventBase
{
    public PurchaseSuccessType Type { get; } = type;

    public IReadOnlyList<IItemRelation> BasketItems { get; } = basketItems;

    public IReadOnlyList<IItemRelation> OwnedItems { get; } = ownedItems;
}
