/*
 * Represents items tagged TextWidget, which the factory checks before the general Widget tag.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class WidgetTextItemRelation(ItemDescription itemDescription) : ArtbookVectorItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new WidgetTextItemRelation(Item));
}
