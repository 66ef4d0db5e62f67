/*
 * Represents items tagged Home; Clone keeps the class, listing and inventory relation.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class HomeItemRelation(ItemDescription itemDescription) : VYXItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new HomeItemRelation(Item));
}
