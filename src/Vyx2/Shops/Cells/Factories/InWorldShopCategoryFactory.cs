/*
 * Answers with the same category renderer whatever the model is.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class InWorldShopCategoryFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(InWorldShopCategoryRenderer);
}
