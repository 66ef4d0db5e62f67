/*
 * Represents items tagged Shape, without the Vector flag that stickers have.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class ShapeItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new ShapeItemRelation(Item));
}
