/*
 * Gives the list one renderer type, whatever the model, even null.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class UnownedItemsRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => typeof(UnownedItemsSelectorRenderer);
}
