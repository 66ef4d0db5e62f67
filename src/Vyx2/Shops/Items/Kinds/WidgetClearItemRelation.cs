/*
 * Represents items tagged ClearWidget, which the factory checks before the general Widget tag.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class WidgetClearItemRelation(ItemDescription itemDescription) : ArtbookVectorItemRelation(itemDescription)
{
    public override IItemRelation Clone() => CopyTo(new WidgetClearItemRelation(Item));
}
