/*
 * Gives each model in the list the same cell type, whatever the model is.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class ArtbookEditAvatarCategoryRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(ArtbookEditAvatarCategoryitemRenderer);
}
