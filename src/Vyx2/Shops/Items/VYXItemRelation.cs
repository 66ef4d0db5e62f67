using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>An item of the game as one player sees it.</summary>
public class VYXItemRelation(ItemDescription itemDescription) : ZephraItemRelation(itemDescription)
{
    public override IItemRelation Clone() => new VYXItemRelation(Item) { Listing = Listing, InventoryRelation = InventoryRelation };
}
