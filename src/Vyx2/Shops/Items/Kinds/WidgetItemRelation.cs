/*
 * Represents items tagged Widget that carry no tag listed earlier in the factory.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class WidgetItemRelation(ItemDescription itemDescription) : ArtbookVectorItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new WidgetItemRelation(Item));
}
