/*
 * Represents items tagged Moving, which CanBeAddedMultipleTimes accepts because they derive from
 * ArtbookItemRelation.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>An animated item for movies.</summary>
public sealed class MovingItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new MovingItemRelation(Item));
}
