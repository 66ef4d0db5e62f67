using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>A thing for movies that moves by itself.</summary>
public sealed class MovingItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new MovingItemRelation(Item));
}
