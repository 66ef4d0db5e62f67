using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class TextItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new TextItemRelation(Item));
}
